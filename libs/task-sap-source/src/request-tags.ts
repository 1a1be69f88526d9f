import type { IStateTag, TaskStep } from '@mobile/ondra-br-common-components';
import { rulesOf, UNKNOWN_LABEL } from './motives/motives';
import type { IPriceChange } from './price-change';

type Request = Pick<IPriceChange, 'state' | 'internal_status' | 'request'>;

const APPROVED: IStateTag = { text: 'Finalizado', state: 'success' };
/** What the central team has decided. The first two steps both stand for a yes. */
const OUTCOMES: Partial<Record<TaskStep, IStateTag>> = {
  JUSTIFIED_COMPLETED: APPROVED,
  SENDED_TO_ERP: APPROVED,
  REJECTED: { text: 'Rejeitado', state: 'error' },
};

/** A request that is answered but not closed yet has two tags. */
export function statusTags({ state, internal_status }: Request): IStateTag[] {
  const outcome = internal_status && OUTCOMES[internal_status];
  return [
    ...(state === 'PENDING' ? [{ text: 'Pendente', state: 'info' } as const] : []),
    ...(outcome ? [outcome] : []),
  ];
}

const knownMotive = ({ request }: Request) => rulesOf(request?.motive_type)?.label;

/** The list and the request's own page always show a motive. */
export const motiveLabel = (request: Request): string => knownMotive(request) ?? UNKNOWN_LABEL;

/** Plain, unlike the tags with a `state`, which are solid. */
export const motiveTag = (text: string): IStateTag => ({ text, status: 'sky-blue' });

/** For lists of all kinds of tasks, where an unknown motive gets no tag. */
export function requestTags(request: Request): IStateTag[] {
  const text = knownMotive(request);
  return [...statusTags(request), ...(text ? [motiveTag(text)] : [])];
}
