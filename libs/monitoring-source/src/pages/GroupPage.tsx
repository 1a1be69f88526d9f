import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { XBody, XBox, XCard, XHeader, XPage, XPullToRefresh } from '@team_tovi/kelpa';
import { SkeletonCard } from '../components/SkeletonCard';
import { useMonitoring } from '../contexts/monitoring-context';

/** Users know the page to begin with four placeholders, although a single card takes their place. */
const PLACEHOLDERS = ['first', 'second', 'third', 'fourth'];

interface GroupPageProps {
  title: string;
  tag: string;
  /** `countsMismatchesIn`: a group of checks in `IMonitoring`, such as "ecommerce.sku_vtex". */
  card: { title: string; countsMismatchesIn: string; opens: string };
}

/** A page with one card, which leads to a group of checks and says in how many of them something didn't arrive. */
export function GroupPage({ title, tag, card }: GroupPageProps) {
  const { monitoring, loading, fetchMonitoring, countMismatchedFields } = useMonitoring();
  const { push } = useNavigation();
  const mismatches = countMismatchedFields(monitoring, card.countsMismatchesIn);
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
              PLACEHOLDERS.map((key) => <SkeletonCard key={key} />)
            ) : (
              <XCard
                title={card.title}
                symbol="generic-neutral"
                count={mismatches || undefined}
                onClick={() => push(card.opens)}
              />
            )}
          </XBox>
        </XPullToRefresh>
      </XBody>
    </XPage>
  );
}
