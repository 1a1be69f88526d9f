import { notify, withOverlay } from '@mobile/feature-kit';
import { type ICompetitor, type IStore, ManageDBClient } from '@mobile/ondra-br-common-components';
import { OTHER } from './competitor';

/**
 * Registers a competitor that nobody has named yet, for all stores of the city. A store without an address keeps the
 * name for itself. Gives nothing when that failed and the user knows.
 */
export async function createCompetitor(
  name: string,
  store: Partial<IStore>,
): Promise<ICompetitor | undefined> {
  const description = name.trim().toUpperCase();
  const { Bairro, Cidade, UF, Logradouro, Cep, Latitude, Longitude } = store;
  if (!Bairro || !Cidade || !UF) return { _id: OTHER, description, district: '' };

  const district = Bairro.toUpperCase();
  const { status, data } = await withOverlay('Salvando novo competidor...', () =>
    ManageDBClient.createCompetitor({
      description,
      city: Cidade.toUpperCase(),
      district,
      latitude: Latitude,
      longitude: Longitude,
      street: Logradouro,
      uf: UF.toUpperCase(),
      zipCode: Cep,
    }),
  );
  if (status < 400 && data) return { _id: data, description, district };
  notify('error', 'Não foi possível criar o novo concorrente. Tente novamente.');
  return undefined;
}
