import { type IStateTag, origin2Desc } from '@mobile/ondra-br-common-components';

/** What raises these tasks: a list of the back office, negative stock, another branch. */
export const ORIGINS = ['AEA', 'AEN', 'SEF'];

/** "Estoque Atacado", "Estoque Negativo", "Solicitação Entre Filiais". */
export const getOriginTitle = (origin = ''): string =>
  origin2Desc(origin).replace('Ajuste de ', '');

const NEGATIVE: IStateTag = { text: 'Estoque Negativo', state: 'info-pink' };
const BETWEEN_BRANCHES: IStateTag = { text: 'Entre Filiais', state: 'info-orange' };

const ORIGIN_TAGS: Record<string, IStateTag> = {
  AEA: { text: 'Estoque Atacado', state: 'warning' },
  AEN: NEGATIVE,
  SEF: BETWEEN_BRANCHES,
};

/** The tag of an origin. An unknown one counts as a request of another branch. */
export const getOriginTag = (origin = ''): IStateTag => ORIGIN_TAGS[origin] ?? BETWEEN_BRANCHES;
