import { useNavigation } from '@mobile/feature-kit';
import { GoogleAnalytics } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XCard, XHeader, XPage } from '@team_tovi/kelpa';
import { CardShowMore } from '../components/CardShowMore';
import { IndicatorContent } from '../components/IndicatorContent';
import { useDC } from './DCProvider';
import { INDICATORS, type ITotalizer } from './indicators';

/** The module's first page: a card for each indicator. */
export function SelectIndicatorPage() {
  const { totalizer, storeId = '', ...query } = useDC();
  const { replace } = useNavigation();
  const shownRows = totalizer.filter(({ name = '' }) => Object.hasOwn(INDICATORS, name));
  return (
    <XPage>
      <XHeader
        title="Minha Operação"
        subtitle="Indicadores Operacionais no CD"
        tags={[{ type: 'text', text: storeId }]}
        // `replace` ends the module: else it would open with the same figures and day the next time.
        onBack={() => replace('/')}
      />
      <XBody isFull={query.hasFailed}>
        <IndicatorContent query={query}>
          <XBox gap="m">
            {shownRows.map((row, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the cards have no state
              <IndicatorCard key={index} row={row} />
            ))}
          </XBox>
        </IndicatorContent>
      </XBody>
    </XPage>
  );
}

function IndicatorCard({ row }: { row: ITotalizer }) {
  const { push } = useNavigation();
  const indicator = INDICATORS[row.name ?? ''];
  if (!indicator) return null;
  const { title, analyticsEvent, path, formatCount, calculatePercent, opensWhenEmpty } = indicator;
  const { total = 0, completed = 0 } = row;
  const description = indicator.describe?.(row);

  const open = () => {
    GoogleAnalytics.setLogEvent(`MY_OPERATION_CD_${analyticsEvent}_VIEW`, 'CLICK', '');
    // From here, the appointments open without filters.
    push(`/distribution-center${path}`, { from: 'initial' });
  };
  if (calculatePercent) {
    return (
      <CardShowMore
        label={title}
        description={description ?? ''}
        percent={calculatePercent(completed, total)}
        onClick={open}
      />
    );
  }
  return (
    <XCard
      title={title}
      description={description}
      count={formatCount?.(total)}
      disabled={!opensWhenEmpty && total <= 0}
      onClick={open}
    />
  );
}
