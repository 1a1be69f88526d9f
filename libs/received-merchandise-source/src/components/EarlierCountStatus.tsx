import { LoadFailed } from '@mobile/feature-kit';
import { NotFound } from '@mobile/ondra-br-common-components';
import { XAlert, XButton, XSkeleton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import { receiptList } from '../list/receipt-list';

const NOT_LOADED = 'A contagem anterior desta nota não pôde ser carregada.';

/** Says above the counted list that an earlier count could not be loaded, or that nothing is counted yet. */
export function EarlierCountStatus() {
  const { countedProducts, earlierCountStatus } = useReceivedMerchandiseContext();
  const [isRetrying, setRetrying] = useState(false);
  const isEmpty = countedProducts.length === 0;

  async function retry() {
    setRetrying(true);
    await receiptList.refresh();
    setRetrying(false);
  }

  if (isEmpty && earlierCountStatus === 'loaded')
    return <NotFound title="Nenhum produto coletado !" />;
  if (isEmpty && (earlierCountStatus === 'loading' || isRetrying)) {
    return <XSkeleton type="image" size="l" width="xl" />;
  }
  if (isEmpty) return <LoadFailed title={NOT_LOADED} onRetry={retry} />;
  if (earlierCountStatus !== 'failed') return null;
  return (
    <XAlert type="warning" title={NOT_LOADED} style={{ marginBottom: 16 }}>
      <XButton
        type="outline"
        size="s"
        text="Tentar novamente"
        loading={isRetrying}
        onClick={retry}
        style={{ marginTop: 8 }}
      />
    </XAlert>
  );
}
