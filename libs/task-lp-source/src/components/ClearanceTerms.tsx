import { formatDateOrEmpty, formatQuantity } from '@mobile/platform';
import { Facts } from '@mobile/task-kind';
import { XExpansionPanel, XTag } from '@team_tovi/kelpa';
import type { IClearance } from '../clearance';

interface ClearanceTermsProps {
  task: IClearance;
  isWeighed?: boolean;
}

export function ClearanceTerms({ task, isWeighed }: ClearanceTermsProps) {
  const { start_stock, promo_discount, start_at, end_at, unit } = task;
  return (
    <XExpansionPanel closedTitle="Ver mais" openedTitle="Ver menos">
      <Facts
        facts={[
          {
            label: 'Estoque Inicial',
            value: formatQuantity(start_stock, { weightVariable: isWeighed, unit }),
          },
          { label: 'Desconto', value: <XTag text={`${promo_discount ?? 0}%`} /> },
          { label: 'Data Início', value: formatDateOrEmpty(start_at, 'DD/MM/YYYY') },
          { label: 'Data Fim', value: formatDateOrEmpty(end_at, 'DD/MM/YYYY') },
        ]}
      />
    </XExpansionPanel>
  );
}
