import type { Person } from '../../group/people';
import { products } from '../../group/products';
import { plusDays } from '../../server/dates';
import { HttpError } from '../../server/responses';
import type { Routes, ServiceRequest } from '../../server/service';
import { perWorld, type World } from '../../server/world';

interface ListItem {
  ean?: string;
  sku: string;
  unit: string;
}

/** A list of products that somebody has put together, to see what is sold of them. */
interface UserList {
  hash: string;
  description: string;
  expire_at: string;
  material_list: ListItem[];
}

const createItems = (first: number, count: number): ListItem[] =>
  products.slice(first, first + count).map(({ ean, sku, unit }) => ({
    ...(ean && { ean: String(ean) }),
    sku: String(sku),
    unit,
  }));

const seedLists = (world: World): UserList[] => {
  const until = plusDays(world.startedAt, 20).toISOString().slice(0, 19);
  return [
    {
      hash: 'lista-cafe',
      description: 'CAFÉ DA MANHÃ',
      expire_at: until,
      material_list: createItems(0, 12),
    },
    { hash: 'lista-oferta', description: 'Ofertas da semana', expire_at: until, material_list: [] },
  ];
};

const listsByLogin = perWorld(() => new Map<string, UserList[]>());

export function getUserLists(world: World, { login }: Person): UserList[] {
  const lists = listsByLogin(world).get(login) ?? seedLists(world);
  listsByLogin(world).set(login, lists);
  return lists;
}

const isSame = (a: ListItem, b: ListItem) => a.sku === b.sku && a.ean === b.ean;

function editList(request: ServiceRequest, hash: string, edit: (list: UserList) => void) {
  const list = getUserLists(request.world, request.user).find((it) => it.hash === hash);
  if (!list) throw new HttpError(404);
  edit(list);
}

const editLists = (request: ServiceRequest, edit: (list: UserList, items: ListItem[]) => void) => {
  const { list_hashes, material_list } = request.body;
  for (const hash of list_hashes) editList(request, hash, (list) => edit(list, material_list));
  return { done: true };
};

export const listRoutes: Routes = {
  'GET /user-list/list': ({ world, user }) => getUserLists(world, user),
  'POST /user-list/create'({ world, user, body }) {
    const lists = getUserLists(world, user);
    const hash = `lista-${Date.now().toString(36)}-${lists.length}`;
    lists.push({ ...body, hash });
    return { hash };
  },
  'POST /user-list/edit'(request) {
    const { list_hash, ...changes } = request.body;
    editList(request, list_hash, (list) => Object.assign(list, changes));
    return { done: true };
  },
  'GET /user-list/remove/:hash'({ world, user, params }) {
    const lists = getUserLists(world, user).filter(({ hash }) => hash !== params.hash);
    listsByLogin(world).set(user.login, lists);
    return { done: true };
  },
  'POST /user-list/addMaterial': (request) =>
    editLists(request, (list, items) => {
      const added = items.filter((item) => !list.material_list.some((it) => isSame(it, item)));
      list.material_list.push(...added);
    }),
  'POST /user-list/removeMaterial': (request) =>
    editLists(request, (list, items) => {
      list.material_list = list.material_list.filter(
        (it) => !items.some((item) => isSame(it, item)),
      );
    }),
};
