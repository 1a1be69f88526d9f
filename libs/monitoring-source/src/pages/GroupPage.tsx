import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { XBody, XBox, XCard, XHeader, XPage, XPullToRefresh } from '@team_tovi/kelpa';
import { SkeletonCard } from '../components/SkeletonCard';
import { useMonitoring } from '../contexts/monitoring-context';

/** Users know the page to begin with four placeholders, although a single card takes their place. */
const PLACEHOLDERS = ['first', 'second', 'third', 'fourth'];

interface GroupPageProps {
  title: string;
  tag: string;
  /** What is watched here: where its checks stand in the record ("ecommerce.sku_vtex"), and the address of its page. */
  group: { title: string; pathInRecord: string; route: string };
}

/** A page with one card, which leads to a group of checks and says in how many of them something didn't arrive. */
export function GroupPage({ title, tag, group }: GroupPageProps) {
  const { monitoring, loading, fetchMonitoring, countMismatchedFields } = useMonitoring();
  const { push } = useNavigation();
  const mismatches = countMismatchedFields(monitoring, group.pathInRecord);
  return (
    <XPage>
      <XHeader
        title={title}
        tags={[{ text: tag, type: 'text' }]}
        onBack={useGoBack()}
        skeleton={loading}
      />
      <XBody isFull>
        <XPullToRefresh onRefresh={fetchMonitoring}>
          <XBox gap="m">
            {loading ? (
              PLACEHOLDERS.map((card) => <SkeletonCard key={card} />)
            ) : (
              <XCard
                title={group.title}
                symbol="generic-neutral"
                count={mismatches || undefined}
                onClick={() => push(group.route)}
              />
            )}
          </XBox>
        </XPullToRefresh>
      </XBody>
    </XPage>
  );
}
