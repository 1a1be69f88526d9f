import { XCard } from '@team_tovi/kelpa';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import type { RefusalReason } from '../invoice/search-reasons';

/** The refusal reasons that the search has found. */
export const ReasonCards = ({ onChoose }: { onChoose(reason: RefusalReason): void }) =>
  useReceivedMerchandiseContext().reasonsFound.map((reason) => (
    <XCard
      key={reason.reasonsCode}
      size="s"
      border="solid"
      title={reason.reasonsTitle}
      onClick={() => onChoose(reason)}
    />
  ));
