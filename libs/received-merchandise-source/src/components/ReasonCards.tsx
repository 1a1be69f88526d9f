import { XCard } from '@team_tovi/kelpa';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import type { Reason } from '../invoice/search-reasons';

/** The reasons that the search has found. */
export const ReasonCards = ({ onChoose }: { onChoose(reason: Reason): void }) =>
  useReceivedMerchandiseContext().reasonsFound.map((reason) => (
    <XCard
      key={reason.reasonsCode}
      size="s"
      border="solid"
      title={reason.reasonsTitle}
      onClick={() => onChoose(reason)}
    />
  ));
