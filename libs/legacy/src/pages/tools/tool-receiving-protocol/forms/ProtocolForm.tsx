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

/** What was typed stays when the form is left. */
export const ProtocolForm = ({ page, onConfirm, children }: ProtocolFormProps) => (
  <>
    <Header title="Protocolo de recebimento" />
    <div className="generate-protocol-container">{children}</div>
    <XFooter>
      <Button label="Confirmar" onClick={onConfirm} />
      <Button
        label="Cancelar"
        type="secondary"
        onClick={() => page.set({ mode: 'PAGE_PROTOCOL' })}
      />
    </XFooter>
  </>
);
