import { notify, useFetch, useGoBack, useNavigation, withOverlay } from '@mobile/feature-kit';
import { MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XButton, XCardScan, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useEffect } from 'react';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import { countKey } from '../count/count-key';
import { receiptList } from '../list/receipt-list';
import { hadNoCount } from '../list/stored-count';
import { EModes } from '../routes';
import { _translate } from '../texts';

/** Searches the invoice of a delivery, and offers to count or refuse it. */
export function HomeReceived() {
  const { tagStore, isSearching, dropInvoice, ...search } = useReceivedMerchandiseContext();
  const { codeOrder, setCodeOrder, codeNF, setCodeNF, isFound, handleScanOrder } = search;
  const goBack = useGoBack();

  // Every visit begins with a new search, so that the invoice and its count are up to date.
  useEffect(dropInvoice, [dropInvoice]);

  return (
    <XPage>
      <XHeader title={_translate('RECEIVE_MERCHANDISE')} tags={tagStore} sticky onBack={goBack} />
      <XBody>
        <XBox gap="m">
          <XCardScan
            placeholder={_translate('ORDER_NUMBER')}
            inputMode="numeric"
            value={codeOrder}
            onChange={setCodeOrder}
            onScan={() => handleScanOrder('orderNumber')}
            disabled={isSearching}
          />
          <XCardScan
            placeholder={_translate('NF_NUMBER')}
            inputMode="numeric"
            value={codeNF}
            onChange={setCodeNF}
            onScan={() => handleScanOrder('nfNumber')}
            disabled={isSearching}
          />
        </XBox>
      </XBody>
      <XFooter>{isFound ? <InvoiceActions /> : <SearchActions />}</XFooter>
    </XPage>
  );
}

function SearchActions() {
  const {
    codeOrder,
    codeNF,
    isSearching,
    isStoreKnown,
    handleGetInvoice: searchInvoice,
  } = useReceivedMerchandiseContext();
  const canReset = useResetRight();
  const isBlank = !codeOrder || !codeNF;
  return (
    <>
      <XButton
        text="Buscar"
        size="l"
        loading={isSearching || !isStoreKnown}
        disabled={isBlank}
        onClick={searchInvoice}
      />
      <XButton
        text="Reiniciar"
        type="clear"
        size="l"
        disabled={isBlank || isSearching}
        onClick={() => resetCount(countKey(codeOrder, codeNF))}
        // Keeps its place: the right to it is known late, and a new button would move "Buscar" under the thumb.
        style={{ visibility: canReset ? undefined : 'hidden' }}
      />
    </>
  );
}

function useResetRight(): boolean {
  const { userAD = '' } = useReceivedMerchandiseContext();
  const { data } = useFetch({
    queryKey: ['right to reset', userAD],
    queryFn: ({ readFrom }) => readFrom(MerchandiseReceiptClient).canResetNF(userAD),
  });
  return data === true;
}

const resetCount = (key: string) =>
  withOverlay('Resetando histórico de contagem desta nosta fiscal...', async () => {
    const result = await receiptList.wipeForEveryone(key);
    if (result.status === 200) notify('success', 'Histórico resetado com sucesso !');
    else if (hadNoCount(result)) notify('info', 'Não há histórico de contagem');
    else notify('warning', 'Não foi possível resetar a nota !');
  });

function InvoiceActions() {
  const {
    setPass,
    handleOpenScan: scanProduct,
    handleGoInvoiceRecuse: loadReasons,
  } = useReceivedMerchandiseContext();
  const { push } = useNavigation();
  return (
    <>
      <XButton
        // "Contar"
        text={_translate('TELL')}
        size="l"
        onClick={() => {
          setPass('first');
          scanProduct();
        }}
      />
      <XButton
        text={_translate('REFUSE_INVOICE')}
        type="clear"
        size="l"
        onClick={() => {
          push(EModes.RecuseNFScreen);
          void loadReasons();
        }}
      />
    </>
  );
}
