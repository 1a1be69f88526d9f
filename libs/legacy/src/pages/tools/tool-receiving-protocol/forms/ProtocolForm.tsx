import { XFooter } from '@team_tovi/kelpa';
import { type ReactNode, useRef } from 'react';
import { Button } from '../../../../components/commons/Button';
import { Header } from '../../../../components/commons/Header';
import type { Page } from '../page-state';

interface ProtocolFormProps {
  page: Page;
  onConfirm(): Promise<void>;
  children: ReactNode;
}

/** However the form is left, what was typed stays, and the gathered invoices with it. */
export function ProtocolForm({ page, onConfirm, children }: ProtocolFormProps) {
  const fields = useRef<HTMLDivElement>(null);
  /** What is marked may lie far above the button. */
  async function confirm() {
    await onConfirm();
    fields.current?.querySelector('[aria-invalid]')?.scrollIntoView({ block: 'center' });
  }
  const leave = () => page.set({ mode: 'PAGE_PROTOCOL' });
  return (
    <>
      <Header title="Protocolo de recebimento" backButtonOnClick={leave} />
      <div ref={fields} className="generate-protocol-container">
        {children}
      </div>
      <XFooter>
        <Button label="Confirmar" onClick={confirm} />
        <Button label="Cancelar" type="secondary" onClick={leave} />
      </XFooter>
    </>
  );
}
