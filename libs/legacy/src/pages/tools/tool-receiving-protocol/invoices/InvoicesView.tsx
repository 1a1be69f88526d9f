import { useGoBack, useSharedState } from '@mobile/feature-kit';
import { XFooter, XIcon } from '@team_tovi/kelpa';
import { Button } from '../../../../components/commons/Button';
import { EmptySpace } from '../../../../components/commons/EmptySpace';
import { Header } from '../../../../components/commons/Header';
import type { useCameraReading } from '../camera/use-camera-reading';
import { handleGenerateProtocol } from '../forms/generate-protocol';
import { handleStartReceiving } from '../forms/start-receiving';
import type { PageStore } from '../page-store';
import { hasProtocol } from './gathered-invoice';
import { InvoiceList } from './InvoiceList';
import { ManualFields } from './ManualFields';
import { searchManually } from './search-nf';

interface InvoicesViewProps {
  page: PageStore;
  reading: ReturnType<typeof useCameraReading>;
}

/** The invoices gathered so far, and the ways to add another. */
export function InvoicesView({ page, reading }: InvoicesViewProps) {
  const { readingType, addNewItem: isAdding, listNF, manualData } = useSharedState(page.state);
  const isListShown = listNF.length > 0 && !isAdding;
  /** A step back leads to the list. An empty list is no place to go back to. */
  const isAddingMore = listNF.length > 0 && isAdding;
  const goBack = useGoBack();
  const isTyping = isAdding && readingType === 'manual';
  /** The invoice that was gathered first. Either all have its protocol, or none has one. */
  const oldest = listNF.at(-1);
  return (
    <>
      <Header
        title="Protocolo de recebimento"
        backButtonOnClick={() => (isAddingMore ? reading.backToListOr(goBack) : goBack())}
      />
      <div className="protocol-receipt-container">
        {!isTyping && listNF.length === 0 && (
          <div className="scan-container-card">
            <b>Digitalize a chave para iniciar o protocolo de recepção</b>
            <EmptySpace height={24} />
            <Button
              label="Escanear"
              icon={<XIcon name="scan-outline" size="s" />}
              onClick={reading.read}
            />
          </div>
        )}
        {isTyping && <ManualFields page={page} />}
        {isListShown && <InvoiceList page={page} />}
      </div>
      <XFooter>
        {isListShown && (
          <button
            type="button"
            className="btn-protocol-footer-plus"
            aria-label="Adicionar nota fiscal"
            onClick={reading.handleAddNewScan}
          >
            <XIcon name="plus-extrabold" />
          </button>
        )}
        {isAdding && (
          // Also in the moment before the camera opens.
          <Button
            label="Adicionar"
            disabled={!manualData.nf || !manualData.serie || !manualData.cpfCnpj}
            onClick={() => searchManually(page)}
          />
        )}
        {isListShown &&
          // The tax portal opens once the receiving has started.
          (oldest && hasProtocol(oldest) ? (
            <Button label="Enviar portal tributário" onClick={() => handleStartReceiving(page)} />
          ) : (
            <Button label="Gerar protocolo" onClick={() => handleGenerateProtocol(page)} />
          ))}
      </XFooter>
    </>
  );
}
