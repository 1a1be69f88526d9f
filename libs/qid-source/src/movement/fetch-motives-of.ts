import type { ReadFrom } from '@mobile/feature-kit';
import { fetchMotives, type Motives } from '@mobile/goods-movement';

/**
 * The reasons of a destination: an empty list where it needs none, `undefined` when they could not be loaded. The tool
 * tells of that in the words that it has for all its lists.
 */
export const fetchMotivesOf = async (
  readFrom: ReadFrom,
  destination: string,
): Promise<Motives | undefined> =>
  destination ? fetchMotives(readFrom, destination, 'Erro ao buscar destinos e depósitos') : [];
