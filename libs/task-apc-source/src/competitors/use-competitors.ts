import { notify, useLazyFetch } from '@mobile/feature-kit';
import { type ICompetitor, type IStore, ManageDBClient } from '@mobile/ondra-br-common-components';
import { useState } from 'react';

interface Known {
  city: string;
  list: ICompetitor[];
  /** "there" means that the list is complete. Else it can only have competitors that the user has added. */
  state: 'coming' | 'there' | 'failed';
}

const NONE: ICompetitor[] = [];

/** Loads the competitors of the store's city. */
export function useCompetitors({ UF, Cidade }: Partial<IStore>) {
  const city = `${UF}/${Cidade}`;
  const [held, setHeld] = useState<Known>();
  /** What is known of the store's present city. Another city's list doesn't count. */
  const ofCity = (known?: Known): Known =>
    known?.city === city ? known : { city, list: NONE, state: 'there' };
  const { list, state } = ofCity(held);
  const change = (edit: (known: Known) => Partial<Known>) =>
    setHeld((before) => ({ ...ofCity(before), ...edit(ofCity(before)) }));

  const find = useLazyFetch(
    async ({ readFrom, isLatest, isBackground }, UF: string, Cidade: string) => {
      if (!isBackground) change(() => ({ state: 'coming' }));
      const { status, data } = await readFrom(ManageDBClient).getCompetitorByLocation(UF, Cidade);
      const found = status < 400 ? (data ?? NONE) : undefined;
      if (!isLatest()) return;
      if (isBackground && !found) throw new Error('The competitors could not be had anew');
      if (!found) notify('error', 'Erro ao carregar lista de concorrentes');
      // Competitors that the user has added stay, even if the service doesn't list them yet.
      const isNew = ({ _id }: ICompetitor) => !found?.some((other) => other._id === _id);
      change(({ list }) => ({
        list: [...(found ?? NONE), ...list.filter(isNew)],
        state: found ? 'there' : 'failed',
      }));
    },
  );
  async function load() {
    if (UF && Cidade) await find(UF, Cidade);
  }
  return {
    competitors: list,
    competitorsState: state,
    /** Loads the competitors, unless some are known already and the last load didn't fail. */
    findCompetitors: async () => {
      if (!list.length || state === 'failed') await load();
    },
    addCompetitor: (competitor: ICompetitor) =>
      change(({ list }) => ({ list: [...list, competitor] })),
  };
}
