import { plusDays, storeDay } from '../../../server/dates';
import { createRandom, type Random } from '../../../server/random';
import { roundToCents } from '../../../server/round-to-cents';
import type { World } from '../../../server/world';

export interface Approval {
  // biome-ignore lint/suspicious/noExplicitAny: each kind has members of its own
  record: Record<string, any>;
  /** Refuses every decision on it with this answer. */
  refusal?: { status: number; body: unknown };
}

interface Approver {
  world: World;
  /** It is part of all document numbers, so that none is given twice. */
  approverIndex: number;
  random: Random;
}

/** Makes what waits for one approver at the start. */
export type ApprovalSeed = (approver: Approver) => Approval[];

export const COMPANIES = [
  'Atlântico Distribuidora de Alimentos Ltda',
  'Frigorífico Vale do Sol S.A.',
  'Laticínios Serra Azul Ltda',
  'Embalagens Norte Indústria e Comércio',
  'Climatec Refrigeração e Manutenção',
  'Transportes Rota Leste',
  'Gráfica Boa Impressão',
  'Segurança Patrimonial Atalaia',
];

export const COLLEAGUES = [
  'Júlia Sampaio',
  'Renato Queiroz',
  'Antônia Meireles',
  'Fábio Tavares',
  'Sônia Abrantes',
  'Ícaro Dantas',
];

export const GROUP_COMPANIES = ['Murvanel Nordeste S.A.', 'Murvanel Atacado Ltda'];

/** An amount in reais, from 40 to some 900,000. Most are small. */
export const randomAmount = (random: Random): number =>
  roundToCents(40 * 10 ** (random.next() * 3 + random.next() * 1.35));

export const padNumber = (value: number, length: number): string =>
  String(value).padStart(length, '0');

export const formatPastDay = (world: World, daysAgo: number): string =>
  storeDay(plusDays(world.startedAt, -daysAgo));

export const formatComingDay = (world: World, daysAhead: number): string =>
  storeDay(plusDays(world.startedAt, daysAhead));

/** A day, and some hour of it. */
export const formatPastTime = (world: World, daysAgo: number): string => {
  const hour = createRandom(daysAgo).int(8, 18);
  return `${formatPastDay(world, daysAgo)}T${padNumber(hour, 2)}:${padNumber((daysAgo * 7) % 60, 2)}:00`;
};
