import { DefaultProductImage } from '@mobile/ondra-br-common-components';
import { XBox, XImagePreview, XTagState } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { formatTitle } from '../figures/format-names';
import { colorTags, productTags, visibleTags } from '../figures/tags';
import type { SalesInfo } from '../records';
import styles from './ProductRow.module.css';

interface ProductRowProps {
  info: SalesInfo;
  /** Each with its label. */
  details: [string | undefined, string | number | undefined][];
  /** Stand before the picture, and after the texts. */
  before?: ReactNode;
  after?: ReactNode;
  onClick?(): void;
}

/** A product in a list. */
export function ProductRow({ info, details, before, after, onClick }: ProductRowProps) {
  const tags = visibleTags(info);
  return (
    <div className={styles.row}>
      <XBox onClick={onClick}>
        <div className={styles.line}>
          {before}
          <XImagePreview
            src={info._urlImage}
            default={DefaultProductImage}
            rounded="s"
            border="solid"
          />
          <div className={styles.texts}>
            <strong className={styles.name}>{formatTitle(info._materialName)}</strong>
            {details.map(([label, value]) => (
              <span key={label} className={styles.fact}>
                <span>{label}</span> {value}
              </span>
            ))}
          </div>
          {after}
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
}
