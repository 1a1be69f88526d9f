import { i18 } from '@team_tovi/core';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { WelcomePage } from '../components/WelcomePage';
import { PushRegister } from '../libs/push';
import { requestToken } from '../sign-in/request-token';
import { type OnAuthenticated, signIn } from '../sign-in/sign-in';

const text = i18({
  br: {
    LOGIN_TITLE: 'Conheça o Minha Murva',
    LOGIN_SUBTITLE: 'O app para facilitar todas as suas tarefas.',
    LOGIN_MURVANEL: 'Entrar com Murvanel',
    LOGIN_GUEST: 'Entrar como visitante',
  },
});

interface Props {
  onAuthenticated: OnAuthenticated;
  onClickGuest(): void;
}

export function SignInPage({ onAuthenticated, onClickGuest }: Props) {
  const [loading, setLoading] = useState(false);

  const onMurvanelLogin = () =>
    requestToken(async (token) => {
      setLoading(true);
      // Not awaited. Android only gives the user's answer once the identity service's page has closed, and the app
      // works without notifications as well.
      PushRegister().catch(console.error);
      // If the user has begun another try meanwhile, that one ends the waiting.
      if (await signIn(token, onAuthenticated)) setLoading(false);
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
