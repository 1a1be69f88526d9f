/*
 * Turns a short table of seeds into the people who can sign in, and looks them up and describes
 * them for the services. A seed gives what is peculiar to a person, and createPerson works out the
 * login, email and CPF from the name and fills in empty lists. The result is reached by calling
 * people with a world, as findPerson does with what somebody typed. createProfile then reshapes a
 * person into token data, where rights appear as the services' texts instead of the app's names.
 */
import { createRandom } from '../server/random';
import { perWorld, type World } from '../server/world';
import { createCpf } from './document-numbers';
import { type Functionality, getFunctionalityText, parseFunctionality } from './functionalities';
import { stores } from './stores';

export interface Person {
  name: string;
  /** In the directory, and in every record of what the person did. */
  login: string;
  /**
   * Built from the first two words of the name unless the seed brings its own.
   */
  email: string;
  /**
   * Eleven digits without dots or dash; the last two are check digits that isCpf can verify.
   */
  cpf: string;
  title: string;
  department: string;
  /** Says on the sign-in page what the person can try. */
  hint: string;
  /**
   * A store id. The newcomer has none, so a right whose scope involves the default store holds
   * nowhere for them.
   */
  defaultStore?: string;
  /**
   * Store ids. The person's own store must be listed too if they manage it, because the scope
   * 'managed store' looks at this list alone.
   */
  managerStores: string[];
  /**
   * Ids from regions.ts, such as 12 for Paraíba.
   */
  managerRegions: number[];
  /**
   * Ids of banners, compared with a store's flag_id.
   */
  directorFlags: number[];
  rights: Functionality[];
  /** Rights that usually hold in some stores only, and that this person has in every store. */
  rightsInEveryStore: Functionality[];
}

/** What sets a person apart; the rest follows from their name. */
interface PersonSeed extends Partial<Omit<Person, 'rights'>> {
  /**
   * Partial makes the fields of Person optional, so those that can't be derived are declared again
   * here as required.
   */
  name: string;
  title: string;
  department: string;
  hint: string;
  /** Names of the app's rights, with blanks between them. */
  rights: string;
}

/** All who can sign in. A new entry appears on the sign-in page and in the lab by itself. Tests call it by its key. */
const seeds = {
  manager: {
    name: 'Marina Araújo',
    title: 'Gerente de Loja',
    department: 'Operações',
    hint: 'Todas as tarefas, aprovações e ferramentas da loja B031',
    defaultStore: 'B031',
    managerStores: ['B031', 'B034'],
    rights: `TASK_MANAGEMENT APPROVAL_MANAGEMENT AUDIT_LCM ASV_TASK TASK_MUH TASK_MUH_APPROVAL
      TASK_MUH_MANAGEMENT CLEARANCE_PRODUCT_APP STOCK_ADJUST_CREATE STOCK_ADJUST_APPROVE
      STOCK_ADJUST_MANAGEMENT PRICE_CHANGE_REQUEST_MANAGEMENT ALERT_COMPETITION_PRICE
      MINIMUM_STOCK_ADJUST MATERIAL_COMERCIAL_CONSULT AUDIT_PRICE ORDER_STORE VALIDITY_BRIGATE
      GOOD_MOVEMENTS CHECK_NFE DONNATIONS RECEIVING_PROTOCOL RECEIVE_MERCHANDISE`,
  },
  checker: {
    name: 'Diego Nascimento',
    title: 'Conferente',
    department: 'Estoque',
    hint: 'Conta o estoque e responde às tarefas da loja B031',
    defaultStore: 'B031',
    rights: `TASK_MANAGEMENT AUDIT_LCM ASV_TASK TASK_MUH CLEARANCE_PRODUCT_APP STOCK_ADJUST_CHECK
      CHECKLIST_OPENCLOSE PRICE_CHANGE_REQUEST_CHECKER RECEIVE_MERCHANDISE`,
  },
  prevention: {
    name: 'Rosângela Teixeira',
    title: 'Analista de Prevenção de Perdas',
    department: 'Prevenção',
    hint: 'Confere os ajustes de estoque da loja B031',
    defaultStore: 'B031',
    rights: 'TASK_MANAGEMENT STOCK_ADJUST_PREVENTION CHECKLIST_GENERIC',
  },
  regional: {
    name: 'Cláudio Bezerra',
    title: 'Gerente Regional',
    department: 'Operações',
    hint: 'Acompanha as lojas da regional Paraíba',
    defaultStore: 'B031',
    managerRegions: [12],
    rights: 'TASK_MANAGEMENT SUMMARY_REGION_TASK STOCK_ADJUST_MANAGEMENT',
  },
  director: {
    name: 'Helena Vasconcelos',
    title: 'Diretora de Bandeira',
    department: 'Diretoria Quenby',
    hint: 'Acompanha e aprova por toda a bandeira Quenby',
    defaultStore: 'B031',
    directorFlags: [3],
    rights: 'SUMMARY_FLAG_TASK APPROVAL_MANAGEMENT MINIMUM_STOCK_ADJUST_RESUPPLIER',
  },
  office: {
    name: 'Tomás Figueiredo',
    title: 'Coordenador de Operações',
    department: 'Escritório Central',
    hint: 'Vê as tarefas, vendas e checklists de todas as lojas',
    defaultStore: 'B031',
    rights: `SUMMARY_GENERAL_TASK ONLINE_SALES_GENERAL CHECKLIST_GENERAL
      STOCK_ADJUST_GENERAL_MANAGEMENT STOCK_ADJUST_GENERAL_CREATE STOCK_ADJUST_GENERAL_APPROVE
      STOCK_ADJUST_GENERAL_CHECK STOCK_ADJUST_GENERAL_PREVENTION APPROVAL_MANAGEMENT
      CUSTOMER_SERVICE_PORTAL_INPAAS`,
  },
  commercial: {
    name: 'Beatriz Lacerda',
    title: 'Líder Comercial',
    department: 'Comercial',
    hint: 'Vê as vendas online da área comercial',
    defaultStore: 'B031',
    rights: 'ONLINE_SALES_COMERCIAL_MANAGEMENT_VIEW',
    rightsInEveryStore: ['ONLINE_SALES_COMERCIAL_MANAGEMENT_VIEW'],
  },
  wholesale: {
    name: 'Everton Pacheco',
    title: 'Gerente de Atacado',
    department: 'Atacado',
    hint: 'Ajusta o estoque do atacado, loja B100',
    defaultStore: 'B100',
    managerStores: ['B100'],
    rights: `TASK_MANAGEMENT TASK_AEA_STOCK_MANAGER TASK_AEA_STORE_MANAGER TASK_AEA_STOCK_ADM
      TASK_AEA_GENERAL`,
  },
  centre: {
    name: 'Ivone Sampaio',
    title: 'Supervisora de Logística',
    department: 'Logística',
    hint: 'Indicadores do centro de distribuição B900',
    defaultStore: 'B900',
    rights: 'MY_OPERATION',
  },
  newcomer: {
    name: 'Lucas Prado',
    title: 'Repositor',
    department: 'Operações',
    hint: 'Acabou de chegar e ainda não tem loja',
    rights: 'TASK_MANAGEMENT',
  },
} satisfies Record<string, PersonSeed>;

/**
 * The seeds are checked with satisfies instead of a type annotation, so their keys stay literal
 * and a misspelt name fails to compile.
 */
export type PersonName = keyof typeof seeds;
/**
 * Object.keys gives plain strings, hence the cast. The order is that of the seeds.
 */
export const personNames = Object.keys(seeds) as PersonName[];

/**
 * NFD splits an accented letter into its base letter and a mark, and the pattern then drops the
 * mark: "ú" becomes "u". Hyphens and apostrophes go as well; blanks stay, because createPerson
 * splits at them.
 */
const toAscii = (text: string) => text.normalize('NFD').replace(/[^\w ]/g, '');

/**
 * Reads just the first two words of the name, so a seed needs both and a third would be ignored.
 * The manager's login becomes MARAUJO. Two people with the same initial and second word would
 * share a login, and findPerson would return the earlier one.
 */
function createPerson(seed: PersonSeed): Person {
  const [first = '', last = ''] = toAscii(seed.name).split(' ');
  // The order matters: the seed is spread over the defaults so that its own values win, and rights
  // comes after it because the seed's version is still a string. The split takes line breaks and
  // indentation as one gap, but a blank at either end would yield an empty name, which
  // parseFunctionality rejects with an error. A changed name also changes the CPF, whose random
  // digits are seeded with it.
  return {
    login: `${first[0]}${last}`.toUpperCase(),
    email: `${first}.${last}@murvanel.example`.toLowerCase(),
    cpf: createCpf(createRandom(seed.name)),
    managerStores: [],
    managerRegions: [],
    directorFlags: [],
    rightsInEveryStore: [],
    ...seed,
    rights: seed.rights.split(/\s+/).map(parseFunctionality),
  };
}

/**
 * Rights are plain text in the seeds, so a misspelt one passes the compiler and throws when this
 * factory runs. The cast restores the exact keys that Object.fromEntries loses.
 */
export const people = perWorld(
  () =>
    Object.fromEntries(personNames.map((name) => [name, createPerson(seeds[name])])) as Record<
      PersonName,
      Person
    >,
);

/** In any letter case. */
export function findPerson(world: World, loginOrEmail: string): Person | undefined {
  // Both sides are lower-cased, since logins are made in capitals and emails in small letters. The
  // whole text has to match; otherwise the result is undefined.
  const lowerCased = loginOrEmail.toLowerCase();
  return Object.values(people(world)).find(({ login, email }) =>
    [login, email].some((it) => it.toLowerCase() === lowerCased),
  );
}

/** What an access token says of its owner. */
export function createProfile(world: World, person: Person) {
  // Regions and banners become objects, [12] turning into [{ id: 12 }], as UserScopes in rights.ts
  // has them, while managed stores stay plain ids. Roles must be texts because getRightsInStore
  // finds the scope of a right by its text.
  const { name, login, email, cpf, department, title } = person;
  return {
    user: { name, ad: login, email, userPrincipalName: email, employeeID: cpf, department, title },
    defaultStore: stores(world).get(person.defaultStore ?? ''),
    managerStores: person.managerStores,
    managerRegions: person.managerRegions.map((id) => ({ id })),
    directorFlags: person.directorFlags.map((id) => ({ id })),
    roles: person.rights.map(getFunctionalityText),
  };
}
