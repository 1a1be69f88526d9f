import { useRouteState } from '@mobile/feature-kit';
import { XBody, XBox, XButton, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useParams } from 'react-router-dom';
import { headerTags } from '../../components/header-tags';
import { type ContextKey, isContextKey } from '../../contexts/screen-contexts';
import { useSales } from '../../state/use-sales';
import { useStepBack } from '../../state/use-sales-navigation';
import { Choices } from './Choices';
import type { Handed } from './choices-props';
import { type ChosenFilters, chosenFrom } from './filter-rules';
import { OptionList } from './OptionList';
import type { ListKind } from './options';
import { useApply } from './use-apply';

export function Filter() {
  const { ctx } = useParams();
  const { filters } = useSales();
  return isContextKey(ctx) && filters[ctx] ? <OpenFilter ctx={ctx} /> : null;
}

/**
 * The filter page of a screen: which figures are shown, and in which order. Only the results by sector of the commercial
 * view count before the user applies it. For one of the user's own lists, the way back applies it, too, but shows no
 * message that it did (`isTold`).
 */
function OpenFilter({ ctx }: { ctx: ContextKey }) {
  const sales = useSales();
  const handed = useRouteState<Handed>() ?? {};
  const filtered = { ctx, page: handed.page };
  const [chosen, setChosen] = useState(() => chosenFrom(sales.filters, filtered));
  const [list, setList] = useState<ListKind>();
  const { apply, isApplying } = useApply(filtered, chosen);
  const stepBack = useStepBack();
  const change = (more: Partial<ChosenFilters>) => setChosen((before) => ({ ...before, ...more }));
  const isUserList = ctx === 'customList';

  return (
    <XPage>
      <XHeader
        title="Filtros"
        tags={headerTags(chosen.commercialMode)}
        onBack={() => (isUserList ? void apply({ isTold: false }) : stepBack())}
      />
      <XBody>
        <XBox gap="l">
          <Choices ctx={ctx} handed={handed} chosen={chosen} change={change} open={setList} />
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          type="solid"
          size="xl"
          text={sales._translate('APPLY_FILTERS')}
          loading={isApplying}
          onClick={() => void apply({ isTold: true })}
        />
      </XFooter>
      {list && (
        <OptionList
          kind={list}
          ctx={ctx}
          handed={handed}
          chosen={chosen}
          change={change}
          close={() => setList(undefined)}
        />
      )}
    </XPage>
  );
}
