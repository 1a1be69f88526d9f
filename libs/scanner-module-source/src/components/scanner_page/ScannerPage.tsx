import { XButton, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import './ScannerPage.css';

interface Props {
  onBack(): void;
  /** Without it the code can't be typed. */
  onType?(): void;
  children: ReactNode;
}

/** Lets the camera's picture show through, clear within the frame for the code and darkened around it. */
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
