import { notify, withOverlay } from '@mobile/feature-kit';
import { type ICompetitor, type IStore, ManageDBClient } from '@mobile/ondra-br-common-components';
import { useCallback, useState } from 'react';

const NONE: ICompetitor[] = [];

/** The competitors of the store's city, as they were last loaded. */
export function useCompetitors({ UF, Cidade }: Partial<IStore>) {
  const [answer, setAnswer] = useState<{ city: string; list?: ICompetitor[] }>();
  const city = `${UF}/${Cidade}`;
  const own = answer?.city === city ? answer : undefined;
  const competitors = own?.list ?? NONE;

  const load = useCallback(async () => {
    if (!UF || !Cidade) return setAnswer({ city, list: NONE });
    const { status, data } = await withOverlay('Carregando concorrentes...', () =>
      ManageDBClient.getCompetitorByLocation(UF, Cidade),
    );
    const hasFailed = status >= 400;
    if (hasFailed) notify('error', 'Erro ao carregar lista de concorrentes');
    setAnswer({ city, list: hasFailed ? undefined : (data ?? NONE) });
  }, [UF, Cidade, city]);

  return {
    competitors,
    haveCompetitorsFailed: own !== undefined && !own.list,
    /** Once there are some, they stay for as long as the module is open. */
    findCompetitors: async () => {
      if (!competitors.length) await load();
    },
    addCompetitor: (competitor: ICompetitor) =>
      setAnswer({ city, list: [...competitors, competitor] }),
  };
}
