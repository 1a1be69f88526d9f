import { XFooter } from '@team_tovi/kelpa';
import { type ReactNode, useRef } from 'react';
import { Button } from '../../../../components/commons/Button';
import { Header } from '../../../../components/commons/Header';
import { type PageStore, VIEW } from '../page-store';

interface ProtocolFormProps {
  page: PageStore;
  onConfirm(): Promise<void>;
  children: ReactNode;
}

/** The frame of `DriverForm` and `StartReceivingForm`. What was typed stays when the form is left, as do the invoices. */
export function ProtocolForm({ page, onConfirm, children }: ProtocolFormProps) {
  const fields = useRef<HTMLDivElement>(null);
  /** Scrolls to a field that is marked as wrong, since it may be far above the button. */
  async function confirm() {
    await onConfirm();
    fields.current?.querySelector('[aria-invalid]')?.scrollIntoView({ block: 'center' });
  }
  const leave = () => page.set({ mode: VIEW.list });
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
