import type { ReadFrom } from '@mobile/feature-kit';
import { fetchMotives, type Motives } from '@mobile/goods-movement';

/** As `fetchMotives`, but tells of a failure in the words that this tool has for all its lists. */
export const fetchMotivesOf = async (
  readFrom: ReadFrom,
  destination: string,
): Promise<Motives | undefined> =>
  destination ? fetchMotives(readFrom, destination, 'Erro ao buscar destinos e depósitos') : [];
