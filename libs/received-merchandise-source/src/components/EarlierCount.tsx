import { LoadFailed } from '@mobile/feature-kit';
import { NotFound } from '@mobile/ondra-br-common-components';
import { XAlert, XButton, XSkeleton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import { receiptList } from '../list/receipt-list';

const UNKNOWN = 'A contagem anterior desta nota não pôde ser carregada.';

/** Heads the counted list: says that an earlier count could not be loaded, or that nothing is counted yet. */
export function EarlierCount() {
  const { countedProducts, earlier } = useReceivedMerchandiseContext();
  const [isAsking, setAsking] = useState(false);
  const isEmpty = countedProducts.length === 0;

  async function askAgain() {
    setAsking(true);
    await receiptList.complete();
    setAsking(false);
  }

  if (isEmpty && earlier === 'known') return <NotFound title="Nenhum produto coletado !" />;
  if (isEmpty && (earlier === 'coming' || isAsking)) {
    return <XSkeleton type="image" size="l" width="xl" />;
  }
  if (isEmpty) return <LoadFailed title={UNKNOWN} onRetry={askAgain} />;
  if (earlier !== 'unknown') return null;
  return (
    <XAlert type="warning" title={UNKNOWN} style={{ marginBottom: 16 }}>
      <XButton
        type="outline"
        size="s"
        text="Tentar novamente"
        loading={isAsking}
        onClick={askAgain}
        style={{ marginTop: 8 }}
      />
    </XAlert>
  );
}
