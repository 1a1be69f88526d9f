import { useGoBack } from '@mobile/feature-kit';
import { XBody, XButton, XDatepickerInput, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useHook as useTickets } from '../contexts/tickets-context';

/** Narrows the list of tickets ("ZDL") to a period. No page leads here: it opens by its address. */
export function ZDLConsultFilter() {
  const { loadByData: loadTickets } = useTickets();
  const goBack = useGoBack();
  const [period, setPeriod] = useState<Date[]>();

  const apply = () => {
    if (period) loadTickets(period);
    goBack();
  };
  return (
    <XPage>
      <XHeader title="Filtro" onBack={goBack} />
      <XBody isFull>
        <XDatepickerInput
          type="range"
          format="dd/mm/yyyy"
          placeholder="dd/mm/aaaa - dd/mm/aaaa"
          title="Selecione intervalo de datas"
          confirmText="Aplicar"
          required
          value={period}
          onChange={setPeriod}
        />
      </XBody>
      <XFooter>
        <XButton text="Aplicar filtros" type="solid" size="xl" disabled={!period} onClick={apply} />
      </XFooter>
    </XPage>
  );
}
