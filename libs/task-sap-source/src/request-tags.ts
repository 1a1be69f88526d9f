import type { IStateTag, TaskStep } from '@mobile/ondra-br-common-components';
import { rulesOf, UNKNOWN_LABEL } from './motives/motives';
import type { IPriceChange } from './price-change';

type Request = Pick<IPriceChange, 'state' | 'internal_status' | 'request'>;

const APPROVED: IStateTag = { text: 'Finalizado', state: 'success' };
const OUTCOMES: Partial<Record<TaskStep, IStateTag>> = {
  JUSTIFIED_COMPLETED: APPROVED,
  SENDED_TO_ERP: APPROVED,
  REJECTED: { text: 'Rejeitado', state: 'error' },
};

/** An answer may be there before the request is closed: then it has two. */
export function statusTags({ state, internal_status }: Request): IStateTag[] {
  const outcome = internal_status && OUTCOMES[internal_status];
  return [
    ...(state === 'PENDING' ? [{ text: 'Pendente', state: 'info' } as const] : []),
    ...(outcome ? [outcome] : []),
  ];
}

const knownMotive = ({ request }: Request) => rulesOf(request?.motive_type)?.label;

export const motiveLabel = (request: Request): string => knownMotive(request) ?? UNKNOWN_LABEL;

/** Beside tasks of other kinds: a motive that nobody knows is left out. */
export function requestTags(request: Request): IStateTag[] {
  const text = knownMotive(request);
  return [...statusTags(request), ...(text ? [{ text, status: 'sky-blue' } as const] : [])];
}
