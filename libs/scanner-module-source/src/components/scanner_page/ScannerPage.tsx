import { XButton, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import './ScannerPage.css';

interface Props {
  onBack(): void;
  /** Opens the page for typing the code. Without it there is no button. */
  onType?(): void;
  /** Dialogs. */
  children: ReactNode;
}

/** What lies over the camera's picture: a clear frame for the code, and the buttons. Around the frame it is darker. */
export function ScannerPage({ onBack, onType, children }: Props) {
  return (
    <div className="tool-scanner-code">
      <XPage background="transparent">
        <XHeader title="Posicione o código dentro do quadro para escanear" onBack={onBack} />
        <div className="scanner-upspace" />
        <div className="scanner-zone-container">
          <div className="scanner-zone" />
        </div>
        <div className="scanner-downspace" />
        {onType && (
          <XFooter>
            <XButton type="outline" size="xl" text="Digite o código manualmente" onClick={onType} />
          </XFooter>
        )}
        {children}
      </XPage>
    </div>
  );
}
