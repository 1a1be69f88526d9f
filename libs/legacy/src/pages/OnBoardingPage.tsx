import { SettingsClient } from '@mobile/ondra-br-common-components';
import { i18 } from '@team_tovi/core';
import { XButton } from '@team_tovi/kelpa';
import { useEffect } from 'react';
import { WelcomePage } from '../components/WelcomePage';

const text = i18({
  br: {
    welcome_title: 'Conheça o Minha Murva',
    welcome_subtitle: 'O novo app para facilitar todas as suas tarefas.',
    welcome_button: 'Começar',
  },
});

/** The first page after the app was installed, or after a logout. */
export function OnBoardingPage({ onBoardingCompleted }: { onBoardingCompleted(): void }) {
  useEffect(() => {
    // The group wants the onboarding's only step in the console, with its number and its name.
    console.log('Onboarding', 0);
    console.log('Onboarding', 'WELCOME');
  }, []);

  const start = async () => {
    await SettingsClient.set('FIRST_TIME', false);
    onBoardingCompleted();
  };

  return (
    <WelcomePage title={text('welcome_title')} subtitle={text('welcome_subtitle')}>
      <XButton size="xl" type="solid" text={text('welcome_button')} onClick={start} />
    </WelcomePage>
  );
}
