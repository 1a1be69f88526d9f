import { notify, useLazyFetch } from '@mobile/feature-kit';
import { type ICompetitor, type IStore, ManageDBClient } from '@mobile/ondra-br-common-components';
import { useState } from 'react';

interface CityCompetitors {
  city: string;
  list: ICompetitor[];
  /** While "loading" and once "failed", the list has at most competitors that the user has added. */
  state: 'idle' | 'loading' | 'failed';
}

const NO_COMPETITORS: ICompetitor[] = [];

/** Loads the competitors of the store's city. */
export function useCompetitors({ UF, Cidade }: Partial<IStore>) {
  const city = `${UF}/${Cidade}`;
  const [stored, setStored] = useState<CityCompetitors>();
  /** Another city's list doesn't count. */
  const ofCity = (known?: CityCompetitors): CityCompetitors =>
    known?.city === city ? known : { city, list: NO_COMPETITORS, state: 'idle' };
  const { list, state } = ofCity(stored);
  const change = (edit: (known: CityCompetitors) => Partial<CityCompetitors>) =>
    setStored((before) => ({ ...ofCity(before), ...edit(ofCity(before)) }));

  const fetchCompetitors = useLazyFetch(
    async ({ readFrom, isLatest, isBackground }, UF: string, Cidade: string) => {
      if (!isBackground) change(() => ({ state: 'loading' }));
      const { status, data } = await readFrom(ManageDBClient).getCompetitorByLocation(UF, Cidade);
      const found = status < 400 ? (data ?? NO_COMPETITORS) : undefined;
      if (!isLatest()) return;
      if (isBackground && !found) throw new Error('The competitors could not be refreshed');
      if (!found) notify('error', 'Erro ao carregar lista de concorrentes');
      // Competitors that the user has added stay, even if the service doesn't list them yet. So do those that it no
      // longer lists.
      const isMissing = ({ _id }: ICompetitor) => !found?.some((other) => other._id === _id);
      change(({ list }) => ({
        list: [...(found ?? NO_COMPETITORS), ...list.filter(isMissing)],
        state: found ? 'idle' : 'failed',
      }));
    },
  );
  async function load() {
    if (UF && Cidade) await fetchCompetitors(UF, Cidade);
  }
  return {
    competitors: list,
    competitorsState: state,
    /** Loads the competitors, unless some are known and the last load didn't fail. */
    findCompetitors: async () => {
      if (!list.length || state === 'failed') await load();
    },
    addCompetitor: (competitor: ICompetitor) =>
      change(({ list }) => ({ list: [...list, competitor] })),
  };
}
