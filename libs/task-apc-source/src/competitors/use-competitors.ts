import { latest, notify } from '@mobile/feature-kit';
import { type ICompetitor, type IStore, ManageDBClient } from '@mobile/ondra-br-common-components';
import { useState } from 'react';

interface Known {
  city: string;
  list: ICompetitor[];
  /** All of them, as far as anybody knows; else the list has those alone that the user has added. */
  state: 'coming' | 'there' | 'failed';
}

const NONE: ICompetitor[] = [];

/** The competitors of the store's city, as they were last loaded. */
export function useCompetitors({ UF, Cidade }: Partial<IStore>) {
  const city = `${UF}/${Cidade}`;
  const [held, setHeld] = useState<Known>();
  const ofCity = (known?: Known): Known =>
    known?.city === city ? known : { city, list: NONE, state: 'there' };
  const { list, state } = ofCity(held);
  const change = (edit: (known: Known) => Partial<Known>) =>
    setHeld((before) => ({ ...ofCity(before), ...edit(ofCity(before)) }));

  const [find] = useState(() =>
    latest(
      async (isNewest, UF: string, Cidade: string, settle: (found?: ICompetitor[]) => void) => {
        const { status, data } = await ManageDBClient.getCompetitorByLocation(UF, Cidade);
        if (isNewest()) settle(status < 400 ? (data ?? NONE) : undefined);
      },
    ),
  );
  async function load() {
    if (!UF || !Cidade) return;
    change(() => ({ state: 'coming' }));
    await find(UF, Cidade, (found) => {
      if (!found) notify('error', 'Erro ao carregar lista de concorrentes');
      const isNew = ({ _id }: ICompetitor) => !found?.some((other) => other._id === _id);
      change(({ list }) => ({
        list: [...(found ?? NONE), ...list.filter(isNew)],
        state: found ? 'there' : 'failed',
      }));
    });
  }
  return {
    competitors: list,
    competitorsState: state,
    /** Once there are some, they stay for as long as the module is open. */
    findCompetitors: async () => {
      if (!list.length || state === 'failed') await load();
    },
    addCompetitor: (competitor: ICompetitor) =>
      change(({ list }) => ({ list: [...list, competitor] })),
  };
}
