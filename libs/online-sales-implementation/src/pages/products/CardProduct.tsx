import { DefaultProductImage } from '@mobile/ondra-br-common-components';
import { colorTags, formatTitle, type ISalesRecord, productTags } from '@mobile/sales-module';
import { XBox, XCheckbox, XIcon, XImagePreview, XTagState } from '@team_tovi/kelpa';
import { memo } from 'react';
import styles from './CardProduct.module.css';
import { tagsOnRow } from './products-view';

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

export const CardProduct = memo(function CardProduct(props: CardProductProps) {
  const { sale, translate, editMode, selected } = props;
  const { info } = sale;
  const name = formatTitle(info._materialName);
  const tags = tagsOnRow(info);
  const facts = [
    [props.indicatorFilter, props.indicatorValue],
    [translate('SKU'), info._sku],
    [translate('EAN'), info._ean],
    [translate('UNIT'), info._unit],
  ];
  return (
    <div className={styles.row}>
      <XBox onClick={editMode ? undefined : props.onClick}>
        <div className={styles.line}>
          {editMode && <XCheckbox checked={selected} onChange={props.onChange} />}
          <XImagePreview
            src={info._urlImage}
            default={DefaultProductImage}
            rounded="s"
            border="solid"
          />
          <div className={styles.texts}>
            <strong className={styles.name}>{name}</strong>
            {facts.map(([label, value]) => (
              <span key={label} className={styles.fact}>
                <span>{label}</span> {value}
              </span>
            ))}
          </div>
          <XIcon name="chevron-right-outline" size="xs" color="disabled" />
        </div>
      </XBox>
      {tags.length > 0 && (
        <XBox orientation="horizontal" gap="s">
          {tags.map((tag) => (
            <XTagState
              key={tag}
              type="solid"
              text={productTags[tag] ?? String(tag)}
              state={colorTags[tag] ?? 'neutral'}
            />
          ))}
        </XBox>
      )}
    </div>
  );
});
