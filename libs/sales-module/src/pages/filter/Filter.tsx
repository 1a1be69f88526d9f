import { useRouteState } from '@mobile/feature-kit';
import { XBody, XBox, XButton, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useParams } from 'react-router-dom';
import { headerTags } from '../../components/header-tags';
import { type ContextKey, isContextKey } from '../../contexts/screen-contexts';
import { useSales } from '../../state/use-sales';
import { useStepBack } from '../../state/use-sales-navigation';
import { FilterForm } from './FilterForm';
import type { FilterRouteState } from './filter-form-props';
import { initialSelection, type SelectedFilters } from './filter-rules';
import { OptionsDialog } from './OptionsDialog';
import type { DialogKind } from './options';
import { useApplyFilters } from './use-apply-filters';

export function Filter() {
  const { ctx } = useParams();
  const { filters } = useSales();
  // The online services keep no filters for some contexts.
  return isContextKey(ctx) && filters[ctx] ? <OpenFilter ctx={ctx} /> : null;
}

/**
 * What is selected counts once it is applied. Only the commercial mode's results by sector count at once (see
 * `FilterForm`). For a user's own list, users know the way back to apply it, too, but without a message.
 */
function OpenFilter({ ctx }: { ctx: ContextKey }) {
  const sales = useSales();
  const openedWith = useRouteState<FilterRouteState>() ?? {};
  const filtered = { ctx, page: openedWith.filteredPageKind };
  const [selected, setSelected] = useState(() => initialSelection(sales.filters, filtered));
  const [openedDialog, setOpenedDialog] = useState<DialogKind>();
  const apply = useApplyFilters(filtered, selected);
  const goBack = useStepBack();
  const change = (more: Partial<SelectedFilters>) =>
    setSelected((before) => ({ ...before, ...more }));
  const isUserList = ctx === 'customList';

  return (
    <XPage>
      <XHeader
        title="Filtros"
        tags={headerTags(selected.commercialMode)}
        onBack={() => (isUserList ? apply({ showsMessage: false }) : goBack())}
      />
      <XBody>
        <XBox gap="l">
          <FilterForm
            ctx={ctx}
            openedWith={openedWith}
            selected={selected}
            change={change}
            openDialog={setOpenedDialog}
          />
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          type="solid"
          size="xl"
          text={sales._translate('APPLY_FILTERS')}
          onClick={() => apply({ showsMessage: true })}
        />
      </XFooter>
      {openedDialog && (
        <OptionsDialog
          kind={openedDialog}
          ctx={ctx}
          openedWith={openedWith}
          selected={selected}
          change={change}
          close={() => setOpenedDialog(undefined)}
        />
      )}
    </XPage>
  );
}
