import { notify, unwrap, withOverlay, write } from '@mobile/feature-kit';
import {
  type ICompetitor,
  type INewCompetitor,
  type IStore,
  ManageDBClient,
} from '@mobile/ondra-br-common-components';
import { isSameName } from '@mobile/platform';
import { UNLISTED_ID } from './competitor';

/** Gives the new id. After a lost answer the city's list tells whether the competitor has arrived. */
const register = (competitor: INewCompetitor): Promise<string> =>
  write({
    retryKey: `competitor ${JSON.stringify(competitor)}`,
    hasConflict: {
      skippedBecause: 'A new competitor joins the list of the city, and replaces nothing',
    },
    send: async (writeTo) => unwrap(await writeTo(ManageDBClient).createCompetitor(competitor)),
    async findSent(_, readFrom) {
      const { uf, city, ...sought } = competitor;
      const listed = unwrap(await readFrom(ManageDBClient).getCompetitorByLocation(uf, city)) ?? [];
      return listed.find(
        ({ description, district }) =>
          isSameName(description, sought.description) && isSameName(district, sought.district),
      )?._id;
    },
  });

/**
 * Registers a competitor for all stores of the city, with the address of the user's own store. Without one, the id
 * stays `UNLISTED_ID`. After a failure the user is told, and the result is `undefined`.
 */
export async function createCompetitor(
  name: string,
  store: Partial<IStore>,
): Promise<ICompetitor | undefined> {
  const description = name.toUpperCase();
  const { Bairro, Cidade, UF, Logradouro, Cep, Latitude, Longitude } = store;
  if (!Bairro || !Cidade || !UF) return { _id: UNLISTED_ID, description, district: '' };

  const competitor = {
    description,
    city: Cidade.toUpperCase(),
    district: Bairro.toUpperCase(),
    latitude: Latitude,
    longitude: Longitude,
    street: Logradouro,
    uf: UF.toUpperCase(),
    zipCode: Cep,
  };
  try {
    const _id = await withOverlay('Salvando novo competidor...', () => register(competitor));
    if (_id) return { _id, description, district: competitor.district };
  } catch (error) {
    console.error('A new competitor was not registered: ', (error as Error).message);
  }
  notify('error', 'Não foi possível criar o novo concorrente. Tente novamente.');
  return undefined;
}
