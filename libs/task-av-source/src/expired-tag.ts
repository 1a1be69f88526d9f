import type { IStateTag } from '@mobile/ondra-br-common-components';
import { isExpired } from './validity';
import type { IValidityAlert } from './validity-alert';

export const expiredTag = (task: IValidityAlert): IStateTag[] =>
  isExpired(task) ? [{ text: 'Produto Vencido', state: 'error' }] : [];
