import type { From } from '@mobile/feature-kit';
import { askMotives, type Motives } from '@mobile/goods-movement';

/** The reasons of a destination: an empty list where it needs none, `undefined` when they could not be loaded. */
export const motivesOf = async (from: From, destination: string): Promise<Motives | undefined> =>
  destination ? askMotives(from, destination, 'Erro ao buscar destinos e depósitos') : [];
