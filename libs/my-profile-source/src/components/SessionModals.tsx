import { openInBrowser, platformName } from '@mobile/platform';
import { XEmptyState, XModal } from '@team_tovi/kelpa';
import type { Profile } from '../contexts/use-profile-value';
import { ANDROID_URL_PROD, IOS_URL_PROD } from '../session/app-stores';
import type { SessionState } from '../session/session-state';

interface SessionModalsProps {
  /** Its `modal…` members say which dialog is open. */
  state: SessionState;
  setState(changes: Partial<SessionState>): void;
  profile: Pick<Profile, 'handleLogout' | 'handleAnalytics'>;
}

const CONTINUE = [{ key: 'continue', text: 'Continuar', type: 'solid' as const }];
const INSTALL_OR_NOT = [
  { key: 'install', text: 'Sim, instalar', type: 'solid' as const },
  { key: 'cancel', text: 'Cancelar', type: 'outline' as const },
];
/** The picture alone: the dialogs have their own texts. */
const WARNING = <XEmptyState type="warning" title="" />;

const STORE_PAGES = { android: ANDROID_URL_PROD, ios: IOS_URL_PROD, web: undefined };

/** Dialogs that can come over any page: the session has ended, the app was updated, or there is a newer version. */
export function SessionModals({ state, setState, profile }: SessionModalsProps) {
  const { handleLogout, handleAnalytics } = profile;

  function answerNewVersion(key: string) {
    setState({ modalHasNewVersion: false });
    if (key === 'cancel') return handleAnalytics('ZADUVORIVU_NOT_UPDATE');
    const address = STORE_PAGES[platformName()];
    if (!address) return;
    handleAnalytics('ZADUVORIVU_OPEN_UPDATE');
    openInBrowser(address);
  }

  return (
    <>
      <XModal
        visible={state.modalAuthFailed}
        size="auto"
        title="Sua sessão expirou!"
        subtitle="Para voltar a acessar efetue o login novamente"
        closable={false}
        actions={CONTINUE}
        onActionClick={() => {
          setState({ modalAuthFailed: false });
          handleLogout();
        }}
      >
        {WARNING}
      </XModal>
      <XModal
        visible={state.modalVersionFailed}
        size="auto"
        title="Você instalou uma nova versão!"
        subtitle="É necessário efetuar o login novamente para aplicar as novas atualizações!"
        closable={false}
        actions={CONTINUE}
        onActionClick={() => {
          setState({ modalVersionFailed: false });
          handleLogout();
        }}
      >
        {WARNING}
      </XModal>
      <XModal
        visible={state.modalHasNewVersion}
        size="auto"
        title="Nova versão disponível"
        subtitle="Uma nova versão do minha murva foi encontrada, deseja instalar?"
        actions={INSTALL_OR_NOT}
        onActionClick={answerNewVersion}
        onClose={() => setState({ modalHasNewVersion: false })}
      >
        {WARNING}
      </XModal>
    </>
  );
}
