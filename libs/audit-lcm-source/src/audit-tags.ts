import { ELCMPriceType, type IStateTag } from '@mobile/ondra-br-common-components';
import { hasPriceType } from '@mobile/task-kind';
import type { IPriceAudit } from './price-audit';

/** From a look-up of the product. Lists look nothing up, and go by the audit's own `is_inactive`. */
interface ProductFacts {
  isInactive?: boolean;
  stock?: number;
}

export function auditTags(
  task: IPriceAudit,
  { isInactive, stock }: ProductFacts = {},
): IStateTag[] {
  const tags: [boolean | undefined, IStateTag][] = [
    [task.is_inactive || isInactive, { text: 'Inativo', status: 'black' }],
    [stock === 0, { text: 'Sem estoque', status: 'red' }],
    [task.is_promo, { text: 'Promoção', status: 'green' }],
    [hasPriceType(task, ELCMPriceType.APD), { text: 'APD', status: 'orange' }],
    [hasPriceType(task, ELCMPriceType.CLUB), { text: 'Clube', status: 'sky-blue' }],
    [hasPriceType(task, ELCMPriceType.VORN35), { text: 'VORN35', status: 'purple' }],
    [task.is_OF3, { text: 'OF3', status: 'pink' }],
  ];
  return tags.flatMap(([isMarked, tag]) => (isMarked ? [tag] : []));
}
