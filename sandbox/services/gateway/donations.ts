import { createCnpj, createCpf } from '../../group/document-numbers';
import { findPerson } from '../../group/people';
import { plusDays, storeTime } from '../../server/dates';
import { createRandom } from '../../server/random';
import type { Routes } from '../../server/service';
import { perWorld } from '../../server/world';

const random = createRandom('beneficiaries');

/** Who can be given something. The app finds them by their CPF or CNPJ, which is their `id`. */
export const beneficiaries = [
  { id: createCnpj(random), cod: '0000410022', name: 'Lar São Vicente' },
  { id: createCnpj(random), cod: '0000410035', name: 'Associação Mãos Amigas' },
  { id: createCpf(random), cod: '0000598771', name: 'Josefa Ramos da Silva' },
];

const ORDER_TYPES = [
  { id: 'ZDOA', description: 'Doação' },
  { id: 'ZBRI', description: 'Brinde' },
];

/** One in each colour that the app gives them, and a second one that has an invoice. */
const STATUSES = [
  'Faturado',
  'Aguardando faturamento',
  'Processado parcialmente',
  'Não processado',
  'Faturado',
];

const donations = perWorld((world) => ({
  lastNumber: 80_130,
  list: STATUSES.map((status_name, i) => ({
    store: 'B031',
    idVdaAssist: String(80_130 - i * 4).padStart(10, '0'),
    ...(status_name === 'Faturado' && { nfe: String(220_410 + i) }),
    created_at: storeTime(plusDays(world.startedAt, -i * 5 - 1)),
    beneficiary: beneficiaries[i % beneficiaries.length]?.name,
    status_name,
  })),
}));

/** Goods that a store gives away. The addresses are misspelt in the service itself. */
export const donationRoutes: Routes = {
  'GET /v1/donnation/checkTypeOrder/:login': ({ world, params }) =>
    findPerson(world, params.login ?? '')?.rights.includes('DONNATIONS') ? ORDER_TYPES : [],
  'GET /v1/donnation/findBeneficiary/:document': ({ params }) =>
    beneficiaries.find(({ id }) => id === params.document) ?? {},
  'POST /v1/donnation/listDonnations': ({ world, body }) =>
    donations(world)
      .list.filter(({ store }) => store === body.store)
      .map(({ store, ...donation }) => donation),
  'POST /v1/donnation/create': ({ world, body }) => {
    const state = donations(world);
    const number = String(++state.lastNumber).padStart(10, '0');
    state.list.unshift({
      store: body.store,
      idVdaAssist: number,
      created_at: storeTime(world.clock.now()),
      beneficiary: body.beneficiaryName,
      status_name: 'Aguardando faturamento',
    });
    return number;
  },
};
