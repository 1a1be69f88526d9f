import { useGoBack, useRouteState } from '@mobile/feature-kit';
import { XBody, XHeader, XPage } from '@team_tovi/kelpa';
import { useLocation } from 'react-router-dom';
import type { TaskButtonsHost } from '../../src/tasks/task-cards';

/** Stands in for the page that a card opens, and shows what the card has handed over. */
export function ReceivedData() {
  const { data } = useRouteState<{ data: TaskButtonsHost }>() ?? {};
  const { product, dizezuvu: tillPrice, originPage } = data ?? {};
  return (
    <XPage>
      <XHeader title={useLocation().pathname} onBack={useGoBack()} />
      <XBody>
        <output aria-label="Recebido">
          {[product?.longName, tillPrice && 'com preço PDV', originPage].filter(Boolean).join(', ')}
        </output>
      </XBody>
    </XPage>
  );
}
