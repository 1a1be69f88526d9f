import { i18 } from '@team_tovi/core';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { WelcomePage } from '../components/WelcomePage';
import { PushRegister } from '../libs/push';
import { askForToken } from '../sign-in/ask-for-token';
import { signIn } from '../sign-in/sign-in';

const text = i18({
  br: {
    LOGIN_TITLE: 'Conheça o Minha Murva',
    LOGIN_SUBTITLE: 'O app para facilitar todas as suas tarefas.',
    LOGIN_MURVANEL: 'Entrar com Murvanel',
    LOGIN_GUEST: 'Entrar como visitante',
  },
});

interface Props {
  onAuthenticated(): void;
  onClickGuest(): void;
}

export function SignInPage({ onAuthenticated, onClickGuest }: Props) {
  const [loading, setLoading] = useState(false);

  const onMurvanelLogin = () =>
    askForToken(async (token) => {
      setLoading(true);
      // Who wants no notifications works without them. Android tells the answer once the app is on top again, which it
      // isn't before the identity service's page has closed.
      PushRegister().catch(console.error);
      const isIn = await signIn(token);
      // Another try is under way, and ends the waiting.
      if (isIn === undefined) return;
      if (isIn) onAuthenticated();
      setLoading(false);
    });

  return (
    <WelcomePage title={text('LOGIN_TITLE')} subtitle={text('LOGIN_SUBTITLE')}>
      <XButton
        size="xl"
        type="solid"
        text={text('LOGIN_MURVANEL')}
        loading={loading}
        onClick={onMurvanelLogin}
      />
      <XButton size="xl" type="outline" text={text('LOGIN_GUEST')} onClick={onClickGuest} />
    </WelcomePage>
  );
}
