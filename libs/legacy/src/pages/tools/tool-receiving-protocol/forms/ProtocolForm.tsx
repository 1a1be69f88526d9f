import { XFooter } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { Button } from '../../../../components/commons/Button';
import { Header } from '../../../../components/commons/Header';
import type { Page } from '../page-state';

interface ProtocolFormProps {
  page: Page;
  onConfirm(): void;
  children: ReactNode;
}

/** However the form is left, what was typed stays, and the gathered invoices with it. */
export function ProtocolForm({ page, onConfirm, children }: ProtocolFormProps) {
  const leave = () => page.set({ mode: 'PAGE_PROTOCOL' });
  return (
    <>
      <Header title="Protocolo de recebimento" backButtonOnClick={leave} />
      <div className="generate-protocol-container">{children}</div>
      <XFooter>
        <Button label="Confirmar" onClick={onConfirm} />
        <Button label="Cancelar" type="secondary" onClick={leave} />
      </XFooter>
    </>
  );
}
