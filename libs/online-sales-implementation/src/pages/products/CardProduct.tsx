import { type ISalesRecord, ProductRow } from '@mobile/sales-module';
import { XCheckbox, XIcon } from '@team_tovi/kelpa';
import { memo } from 'react';

interface CardProductProps {
  sale: ISalesRecord;
  translate(key: string): string | undefined;
  /** The measure's name, and this product's figure. */
  indicatorFilter: string;
  indicatorValue: string;
  onClick(): void;
  onChange(): void;
  editMode: boolean;
  selected: boolean;
}

/** In `editMode` products are picked: each has a box to tick, and doesn't open. */
export const CardProduct = memo(function CardProduct(props: CardProductProps) {
  const { sale, translate, editMode, selected } = props;
  const { info } = sale;
  return (
    <ProductRow
      info={info}
      details={[
        [props.indicatorFilter, props.indicatorValue],
        [translate('SKU'), info._sku],
        [translate('EAN'), info._ean],
        [translate('UNIT'), info._unit],
      ]}
      before={editMode && <XCheckbox checked={selected} onChange={props.onChange} />}
      after={<XIcon name="chevron-right-outline" size="xs" color="disabled" />}
      onClick={editMode ? undefined : props.onClick}
    />
  );
});
