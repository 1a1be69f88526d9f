import { answerOf, type From, notify, Overtaken, withOverlay, write } from '@mobile/feature-kit';
import {
  type ICompetitor,
  type INewCompetitor,
  type IStore,
  ManageDBClient,
} from '@mobile/ondra-br-common-components';
import { isSameName, tidyWords } from '@mobile/platform';
import { OTHER } from './competitor';

/** The registered competitor with this name and district, if there is one. Raises when the service can't be asked. */
async function findListed(from: From, { uf, city, ...sought }: INewCompetitor) {
  const listed = answerOf(await from(ManageDBClient).getCompetitorByLocation(uf, city)) ?? [];
  return listed.find(
    ({ description, district }) =>
      isSameName(description, sought.description) && isSameName(district, sought.district),
  );
}

/** Registers a competitor and gives its id. If somebody has registered it already, that id is given. */
async function register(competitor: INewCompetitor): Promise<string> {
  let listed: ICompetitor | undefined;
  const find = async (from: From) => {
    listed = await findListed(from, competitor);
    return listed?._id;
  };
  try {
    return await write({
      key: `competitor ${JSON.stringify(competitor)}`,
      isOvertaken: async (from) => (await find(from)) !== undefined,
      send: async (to) => answerOf(await to(ManageDBClient).createCompetitor(competitor)),
      find: (_, from) => find(from),
    });
  } catch (error) {
    if (error instanceof Overtaken && listed) return listed._id;
    throw error;
  }
}

/**
 * Registers a new competitor for all stores of the city. If the store has no address, the competitor can't be
 * registered and stays with the id `OTHER`. After a failure the user is told, and the result is `undefined`.
 */
export async function createCompetitor(
  name: string,
  store: Partial<IStore>,
): Promise<ICompetitor | undefined> {
  const description = tidyWords(name).toUpperCase();
  const { Bairro, Cidade, UF, Logradouro, Cep, Latitude, Longitude } = store;
  if (!Bairro || !Cidade || !UF) return { _id: OTHER, description, district: '' };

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
