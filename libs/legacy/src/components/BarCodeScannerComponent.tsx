import { i18 } from '@team_tovi/core';
import { XIcon } from '@team_tovi/kelpa';
import './BarCodeScannerComponent.css';

const localize = i18({
  en: {
    DESCRIPTION_TEXT: 'Place the code inside the frame to scan it.',
    BUTTON_TEXT: 'Type the code',
  },
  es: {
    DESCRIPTION_TEXT: 'Ubique el código dentro del cuadro para escanear.',
    BUTTON_TEXT: 'Ingresar el código manualmente',
  },
  br: {
    DESCRIPTION_TEXT: 'Posicione o código dentro do quadro para escanear.',
    BUTTON_TEXT: 'Digite o código manualmente',
  },
});

interface BarCodeScannerComponentProps {
  show: boolean;
  /** Hides the button that leads to the typing. No screen of this app does. */
  disableManualType?: boolean;
  onGoBackHandler(): void;
  onClickManuallyButtonHandler(): void;
}

/** What lies over the camera's picture: a frame for the code, and the buttons. It reads nothing itself. */
export function BarCodeScannerComponent(props: BarCodeScannerComponentProps) {
  if (!props.show) return null;
  return (
    <div className="code-scanner">
      <div className="code-scanner-toolbar">
        <button
          type="button"
          className="no-border"
          aria-label="Tela anterior"
          onClick={props.onGoBackHandler}
        >
          <XIcon name="arrow-left-outline" size="l" />
        </button>
      </div>
      <div className="scanner-container">
        <div className="w100">{localize('DESCRIPTION_TEXT')}</div>
        <div className="scanner-zone-container">
          <div />
          <div className="scanner-zone" />
          <div />
        </div>
        <div className="w100">
          {!props.disableManualType && (
            <button type="button" onClick={props.onClickManuallyButtonHandler}>
              {localize('BUTTON_TEXT')}
            </button>
          )}
        </div>
      </div>
    </div>
  );
}
