import { VirtualList } from '@mobile/feature-kit';
import { XBody, XPage } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { ListNfeButton } from '../components/ListNfeButton';
import { ProtocolHeader } from '../components/ProtocolHeader';
import { useProtocol } from '../contexts/ProtocolProvider';

export function ListNFs() {
  const { listNF } = useProtocol();
  // An invoice that was read twice is listed twice, so rows are told apart by their index.
  const rows = useMemo(() => listNF.map((invoice, index) => ({ invoice, index })), [listNF]);
  return (
    <XPage>
      <ProtocolHeader subtitle="Notas" />
      <XBody>
        <VirtualList
          items={rows}
          keyOf={({ index }) => index}
          gap={16}
          renderRow={({ invoice }) => (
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
