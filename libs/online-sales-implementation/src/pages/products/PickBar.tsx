import { formatDecimal, type ISalesRecord, useSales } from '@mobile/sales-module';
import { XBox, XButton, XText } from '@team_tovi/kelpa';
import type { usePicking } from './use-picking';

interface PickBarProps {
  isUserList: boolean;
  visibleProducts: ISalesRecord[];
  picking: ReturnType<typeof usePicking>;
  isBusy: boolean;
  isSearching: boolean;
  onRemove(): void;
}

/** Starts and ends the picking of products, and counts them. */
export function PickBar({
  isUserList,
  visibleProducts,
  picking,
  isBusy,
  isSearching,
  onRemove,
}: PickBarProps) {
  const sales = useSales();
  const { activeModeCreateList: isPicking, history } = sales;
  const { picked, hasPickedAll, pickAllVisible } = picking;

  const togglePicking = () => {
    sales.setActiveModeCreateList(!isPicking);
    // Empties `picked`.
    sales.setCustomProductListArray([]);
  };
  /** Beside "Cancelar": picks everything, takes the picked products out of the user's list, or only counts them. */
  const secondButton = !picked.length
    ? { label: 'Selecionar tudo', press: pickAllVisible }
    : !isUserList
      ? { label: 'Itens selecionados', press: () => {} }
      : { label: hasPickedAll ? 'Excluir tudo' : 'Excluir itens', press: onRemove };

  return (
    <>
      {visibleProducts.length > 0 && (
        <XBox orientation="horizontal" gap="s" horizontalAlign="between" wrap>
          <XButton
            type="outline"
            size="m"
            text={isPicking ? 'Cancelar' : 'Selecione itens'}
            icon={isPicking ? 'x-outline' : undefined}
            loading={isBusy}
            onClick={togglePicking}
          />
          {isUserList && !isPicking && (
            // Leads past the page of all lists, to the screen it was opened from: there the user finds more products.
            <XButton
              type="clear"
              size="m"
              icon="plus-extrabold"
              text="Itens"
              loading={isBusy}
              onClick={() => void history.back(2)}
            />
          )}
          {isPicking && (
            <XButton
              type="clear"
              size="m"
              text={`${secondButton.label} (${formatDecimal(picked.length || visibleProducts.length)})`}
              loading={isBusy}
              onClick={secondButton.press}
            />
          )}
        </XBox>
      )}
      {isSearching && (
        <XText fontSize={12}>{`${visibleProducts.length} resultado(s) encontrado(s)`}</XText>
      )}
    </>
  );
}
