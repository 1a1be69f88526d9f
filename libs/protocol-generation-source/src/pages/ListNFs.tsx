import { VirtualList } from '@mobile/feature-kit';
import { XBody, XPage } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { ListNfeButton } from '../components/ListNfeButton';
import { ProtocolHeader } from '../components/ProtocolHeader';
import { useProtocol } from '../contexts/ProtocolProvider';

export function ListNFs() {
  const { listNF } = useProtocol();
  // The same invoice may be read twice.
  const rows = useMemo(() => listNF.map((invoice, place) => ({ invoice, place })), [listNF]);
  return (
    <XPage>
      <ProtocolHeader subtitle="Notas" />
      <XBody>
        <VirtualList
          items={rows}
          keyOf={({ place }) => place}
          gap={16}
          row={({ invoice }) => (
            <ListNfeButton
              nfe={invoice.nu_notafiscal}
              serie={invoice.nu_serie}
              state={invoice.fl_status}
            />
          )}
        />
      </XBody>
    </XPage>
  );
}
