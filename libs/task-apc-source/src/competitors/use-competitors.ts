import { notify, withOverlay } from '@mobile/feature-kit';
import { type ICompetitor, type IStore, ManageDBClient } from '@mobile/ondra-br-common-components';
import { useCallback, useState } from 'react';

const NONE: ICompetitor[] = [];

/** The competitors of the store's city, as they were last loaded. */
export function useCompetitors({ UF, Cidade }: Partial<IStore>) {
  const [answer, setAnswer] = useState<{ city: string; list: ICompetitor[]; hasFailed: boolean }>();
  const city = `${UF}/${Cidade}`;
  const own = answer?.city === city ? answer : undefined;
  const { list: competitors, hasFailed } = own ?? { list: NONE, hasFailed: false };

  const load = useCallback(async () => {
    if (!UF || !Cidade) return setAnswer({ city, list: NONE, hasFailed: false });
    const { status, data } = await withOverlay('Carregando concorrentes...', () =>
      ManageDBClient.getCompetitorByLocation(UF, Cidade),
    );
    const hasFailed = status >= 400;
    if (hasFailed) notify('error', 'Erro ao carregar lista de concorrentes');
    setAnswer({ city, list: hasFailed ? NONE : (data ?? NONE), hasFailed });
  }, [UF, Cidade, city]);

  return {
    competitors,
    /** There are others than those that the user has added since. */
    haveCompetitorsFailed: hasFailed,
    /** Once there are some, they stay for as long as the module is open. */
    findCompetitors: async () => {
      if (!competitors.length || hasFailed) await load();
    },
    addCompetitor: (competitor: ICompetitor) =>
      setAnswer({ city, list: [...competitors, competitor], hasFailed }),
  };
}
