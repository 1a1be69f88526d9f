import type { IStateTag } from '@mobile/ondra-br-common-components';
import { isExpired } from './validity';
import type { IValidityAlert } from './validity-alert';

/** For a product that has to leave the shelf. */
export const getExpiredTags = (task: IValidityAlert): IStateTag[] =>
  isExpired(task) ? [{ text: 'Produto Vencido', state: 'error' }] : [];
