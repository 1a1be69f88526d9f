import {
  type IScanError,
  type IScanRequest,
  useNavigation,
  useRouteState,
} from '@mobile/feature-kit';
import { XBody, XBox, XButton, XHeader, XPage, XTextInput } from '@team_tovi/kelpa';
import { useScanner } from '../../src';
import { ScanOutcome } from './ScanOutcome';

const PRODUCT: IScanRequest = {
  activeTypes: ['ean', 'sku'],
  typeToScan: 'ean',
  canManualInput: true,
};

/** What the page can ask the scanner for, by the button's text. */
const REQUESTS: Record<string, IScanRequest> = {
  Produto: PRODUCT,
  'Produto, só pela câmera': { ...PRODUCT, canManualInput: false },
  'Produto em outra tela': { ...PRODUCT, routeToRedirectAfterRead: '/result' },
  'Produto no lugar desta tela': {
    ...PRODUCT,
    routeToRedirectAfterRead: '/asking',
    forceRouteReplace: true,
  },
  // Without a route, the scanner gives its place back to this page.
  'Produto no lugar desta tela e de volta': { ...PRODUCT, forceRouteReplace: true },
  'Produto em tela própria': { ...PRODUCT, routeToManualInput: '/result' },
  // Typed as DUN14, but scanned as EAN.
  Caixa: { ...PRODUCT, activeTypes: ['dun14'] },
  Pedido: { activeTypes: ['nf', 'order', 'nfe'], typeToScan: 'order', canManualInput: true },
  'Nota fiscal': { activeTypes: ['nf'], typeToScan: 'nf', canManualInput: true },
  'NF-e': { activeTypes: ['nfe'], typeToScan: 'nfe', canManualInput: true },
  Etiqueta: { activeTypes: ['priceTag'], typeToScan: 'priceTag', canManualInput: true },
  'Sem tipo': { activeTypes: [], canManualInput: true },
};

/** Codes whose lookup fails, each in its own way. */
const FAILURES: Record<string, unknown> = {
  404: { title: 'Produto não encontrado', description: 'Verifique e pesquise novamente.' },
  500: new Error('The service is down'),
};

// Codes whose lookup takes two seconds, finds nothing, or closes this page.
const SLOW = '2000';
const NO_DATA = '0';
const CLOSES_SCREEN = '1';

/** A page that asks the scanner for codes in all possible ways, and shows what comes back. */
export function AskingPage() {
  const { showScanner, handleError } = useScanner();
  const { back } = useNavigation();
  const result = useRouteState();

  const scan = (request: IScanRequest) =>
    showScanner({
      ...request,
      async handleScanResult(value, type) {
        const failure = FAILURES[value];
        if (failure instanceof Error) throw failure;
        // Throws, too.
        if (failure) handleError({ ...(failure as IScanError), type, value });
        if (value === SLOW) await new Promise((resolve) => setTimeout(resolve, 2000));
        if (value === CLOSES_SCREEN) void back();
        return value === NO_DATA ? undefined : { name: `Produto ${value}` };
      },
    });

  return (
    <XPage>
      <XHeader title="Tela que lê códigos" onBack={() => back()} />
      <XBody>
        <XBox gap="s">
          {/* Shows whether the page keeps what was typed while the scanner is open. */}
          <XTextInput placeholder="Anotação" />
          <ScanOutcome result={result} />
          {Object.entries(REQUESTS).map(([name, request]) => (
            <XButton key={name} text={name} type="tonal" onClick={() => scan(request)} />
          ))}
        </XBox>
      </XBody>
    </XPage>
  );
}
