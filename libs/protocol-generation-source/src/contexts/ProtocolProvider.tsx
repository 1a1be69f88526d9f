import { notify, useNavigation, useReadonlyContext, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IProtocolInvoice } from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import type { HeaderTag } from '@team_tovi/kelpa';
import { createContext, type ReactNode, useState } from 'react';
import { type ManualData, searchNFManual, searchNFScan } from '../lookup/search-nf';

const LIST_PATH = '/tools/protocol-generation/list';
const MANUAL_PATH = '/tools/protocol-generation/manual';

function useProtocolState() {
  const { store } = useProfile();
  const { showScanner, handleError } = useScanner();
  const { push } = useNavigation();
  const [listNF, setListNF] = useState<IProtocolInvoice[]>([]);
  const [manualData, setManualData] = useState<ManualData>();

  /** Lists a scanned or typed invoice. Either empties the manual form. */
  function addInvoice(invoice: IProtocolInvoice) {
    setListNF((list) => [...list, invoice]);
    setManualData(undefined);
  }

  function handleScan() {
    showScanner({
      activeTypes: ['nfe'],
      typeToScan: 'nfe',
      canManualInput: true,
      routeToRedirectAfterRead: LIST_PATH,
      routeToManualInput: MANUAL_PATH,
      async handleScanResult(value, type) {
        const found = await searchNFScan(value).catch(() => undefined);
        if (found?.[0]) return addInvoice(found[0]);
        const error = found
          ? { title: 'Não encontrado', description: 'A nota fiscal informada não foi encontrada' }
          : { title: 'Ocorreu um erro', description: 'Erro ao consultar nota fiscal' };
        return handleError({ ...error, type, value });
      },
    });
  }

  async function handleManual() {
    const found = await withOverlay('Buscando...', () => searchNFManual(manualData)).catch(() =>
      notify('error', 'Erro ao consultar nota fiscal!'),
    );
    if (!found) return; // the user has been told of the failure, or of a missing or wrong field
    if (!found[0]) return notify('error', 'A nota fiscal não foi encontrada.');
    addInvoice(found[0]);
    push(LIST_PATH);
  }

  const tags: HeaderTag[] = [{ text: store?.Loja.id ?? '', type: 'text' }];
  return { tags, listNF, manualData, setManualData, handleScan, handleManual };
}

const ProtocolContext = createContext({} as ReturnType<typeof useProtocolState>);

export const ProtocolProvider = ({ children }: { children: ReactNode }) => (
  <ProtocolContext value={useProtocolState()}>{children}</ProtocolContext>
);

/** The invoices found so far, and the two ways to find one. */
export const useProtocol = () => useReadonlyContext(ProtocolContext);
