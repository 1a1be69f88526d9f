import { useNavigation } from '@mobile/feature-kit';
import { GoogleAnalytics } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XCard, XHeader, XPage } from '@team_tovi/kelpa';
import { Answered } from '../components/Answered';
import { CardShowMore } from '../components/CardShowMore';
import { useDC } from './DCProvider';
import { INDICATORS, type ITotalizer } from './indicators';

/** The module's first page: a card for each indicator of the distribution centre. */
export function SelectIndicatorPage() {
  const { totalizer, storeId = '', ...answer } = useDC();
  const { replace } = useNavigation();
  const known = totalizer.filter(({ name = '' }) => Object.hasOwn(INDICATORS, name));
  return (
    <XPage>
      <XHeader
        title="Minha Operação"
        subtitle="Indicadores Operacionais no CD"
        tags={[{ type: 'text', text: storeId }]}
        // `replace` ends the module. Otherwise it would open with the same figures, and the same day, the next time.
        onBack={() => replace('/')}
      />
      <XBody isFull={answer.hasFailed}>
        <Answered of={answer}>
          <XBox gap="m">
            {known.map((row, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the list comes once
              <IndicatorCard key={index} row={row} />
            ))}
          </XBox>
        </Answered>
      </XBody>
    </XPage>
  );
}

function IndicatorCard({ row }: { row: ITotalizer }) {
  const { push } = useNavigation();
  const indicator = INDICATORS[row.name ?? ''];
  if (!indicator) return null;
  const { title, event, path, count, percent, alwaysOpen } = indicator;
  const { total = 0, completed = 0 } = row;
  const description = indicator.description?.(row);

  const open = () => {
    GoogleAnalytics.setLogEvent(`MY_OPERATION_CD_${event}_VIEW`, 'CLICK', '');
    push(`/distribution-center${path}`, { from: 'initial' });
  };
  if (percent) {
    return (
      <CardShowMore
        label={title}
        description={description ?? ''}
        percent={percent(completed, total)}
        onClick={open}
      />
    );
  }
  return (
    <XCard
      title={title}
      description={description}
      count={count?.(total)}
      disabled={!alwaysOpen && total <= 0}
      onClick={open}
    />
  );
}
