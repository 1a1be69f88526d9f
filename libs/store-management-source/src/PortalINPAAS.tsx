import { useGoBack } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { openInBrowser } from '@mobile/platform';
import secrets from '@mobile/secrets';
import {
  XBody,
  XBox,
  XButton,
  XEmptyState,
  XFooter,
  XHeader,
  XModal,
  XPage,
  XText,
} from '@team_tovi/kelpa';
import { useState } from 'react';

/** Opens the customer service portal in the browser, once the user agrees. The app hands no data over to it. */
export function PortalINPAAS() {
  const [isLeaving, setLeaving] = useState(false);
  const id = useProfile().store?.Loja.id;
  const leave = () => {
    void openInBrowser(secrets.CUSTOMER_SERVICE_PORTAL_URL);
    setLeaving(false);
  };
  return (
    <XPage>
      <XHeader
        title="Portal de atendimento ao cliente"
        subtitle="Gestão de lojas"
        onBack={useGoBack()}
        tags={id ? [{ text: id, type: 'text' }] : undefined}
      />
      <XBody isFull>
        <XBox gap="m" horizontalAlign="center" verticalAlign="center" style={{ flex: 1 }}>
          {/* For its picture alone. */}
          <XEmptyState type="enable-notification" title="" />
          <XText fontSize={9} weight="lighter" color="medium" textAlign="center">
            Antes de acessar o Portal de Atendimento ao Cliente
          </XText>
          <XText fontSize={8} weight="bold" color="dark" textAlign="center">
            Verifique com seu gerente geral se sua loja faz parte do piloto e se você tem acesso.
          </XText>
        </XBox>
      </XBody>
      <XFooter>
        <XButton text="Acesse o portal" type="solid" size="xl" onClick={() => setLeaving(true)} />
      </XFooter>
      <XModal
        visible={isLeaving}
        size="auto"
        icon="alert-circle-outline"
        title="Você está prestes a sair do Minha murva"
        subtitle="Confirme para seguir o acesso no Portal inPaaS. Será aberta uma nova tela para o Portal."
        actions={[{ key: 'confirm', text: 'Sim, confirmar', type: 'solid' }]}
        onActionClick={leave}
        onClose={() => setLeaving(false)}
      />
    </XPage>
  );
}
