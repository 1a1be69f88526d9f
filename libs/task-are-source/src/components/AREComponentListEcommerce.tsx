import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { HeaderSectionProductList } from '@mobile/ondra-br-common-components';
import {
  type ChannelListProps,
  SectionCards,
  TASK_KINDS,
  textTags,
  useAreaName,
} from '@mobile/task-kind';
import { XPage } from '@team_tovi/kelpa';

/** The online channels of the orders. */
export default function AREComponentListEcommerce(props: ChannelListProps) {
  const { store, ecommerces, tasksMissing: whyNoTasks, routeToListTasks } = props;
  const { setSelectedEcommerce, handleAnalytics } = props;
  const { push } = useNavigation();
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store)}
        title={TASK_KINDS.are.title}
        subtitle={useAreaName()} // the task centre, or the managers' summary
        showPendings={!whyNoTasks}
        pendings={ecommerces.reduce((sum, { count }) => sum + count, 0)}
      />
      <SectionCards
        sections={ecommerces}
        missing={whyNoTasks}
        onOpen={(description) => {
          setSelectedEcommerce(description);
          handleAnalytics('TAREF_ARE_SEC_LIST');
          push(routeToListTasks);
        }}
      />
    </XPage>
  );
}
