import type { IStateTag } from '@mobile/ondra-br-common-components';
import { soldOutTag } from '@mobile/task-kind';
import type { ILostSale } from './lost-sale';

const CHANNELS: Record<string, IStateTag> = {
  FRCC: { text: 'eCommerce', status: 'sky-blue' },
  FRC: { text: 'Uber', status: 'black' },
};

/** Whether the product is sold out, and the online channel that missed it. */
export function getRowTags({ stock, origin = '' }: ILostSale): IStateTag[] {
  const channel = CHANNELS[origin];
  return [...soldOutTag(stock), ...(channel ? [channel] : [])];
}
