import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { HeaderSectionProductList } from '@mobile/ondra-br-common-components';
import { XPage } from '@team_tovi/kelpa';
import { useLayoutEffect } from 'react';
import { eventOf } from '../kind/event-of';
import { useTaskKind } from '../kind/kind-context';
import { SectionCards } from './SectionCards';
import { textTags } from './text-tags';

/** Where the orders came from, for kinds that are worked through channel by channel. */
export function ChannelList() {
  const { kind, store, channels, setSelectedChannel, handleAnalytics } = useTaskKind();
  const { push } = useNavigation();
  const goBack = useGoBack();
  useLayoutEffect(() => setSelectedChannel(undefined), [setSelectedChannel]);
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={goBack}
        tags={textTags(store?.Loja.id)}
        title={kind.title}
        subtitle="Central de Tarefas"
        showPendings
        pendings={channels.reduce((sum, { count }) => sum + count, 0)}
      />
      <SectionCards
        sections={channels}
        open={(description) => {
          setSelectedChannel(description);
          handleAnalytics(eventOf(kind.code, 'SEC_LIST'));
          push(`${kind.path}/list/sections`);
        }}
      />
    </XPage>
  );
}
