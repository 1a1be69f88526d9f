import { XBox, XDivider, XIcon, XImagePreview, XSkeleton, XText } from '@team_tovi/kelpa';
import { memo, type SyntheticEvent } from 'react';
import defaultProduct from '../assets/default-product.svg';
import type { IStateTag } from '../models';
import styles from './ProductItem.module.css';
import { type ProductDetail, type ProductFacts, productDetails } from './product-details';
import { TagLine } from './TagLine';

export interface ProductItemProps extends ProductFacts {
  productDescription?: string | null;
  /** The most lines of the name. */
  descriptionLineClamp?: number | null;
  /** In a page's header the name is larger, and the row leaves no room below it. */
  isHeader?: boolean;
  /** The product's picture. */
  src?: string | null;
  /** The picture can't be enlarged. */
  disablePreview?: boolean;
  /** Tags below the product. */
  states?: IStateTag[] | null;
  /** Tags above its name. */
  upperStates?: IStateTag[] | null;
  rightArrow?: boolean;
  onClick?(): void;
  /** Shows a remove button on the picture, unless the row itself takes taps. */
  onClickRemove?(): void;
  withDivider?: boolean;
  skeleton?: boolean;
}

/**
 * A product in a list, or in the header of its own page. Lists render it by the thousand, so it measures nothing and
 * has no state.
 */
export const ProductItem = /* @__PURE__ */ memo(function ProductItem(props: ProductItemProps) {
  const { states, skeleton, isHeader, withDivider } = props;
  const hasStates = !skeleton && !isHeader && states && states.length > 0;
  return (
    <div className={styles.root} data-header={isHeader || undefined}>
      {skeleton ? <Skeleton /> : <Product {...props} />}
      {hasStates && (
        <div className={styles.lowerTags}>
          <TagLine tags={states} />
        </div>
      )}
      {withDivider && <XDivider className={styles.divider} />}
    </div>
  );
});

function Product(props: ProductItemProps) {
  const { upperStates, productDescription, descriptionLineClamp, states, isHeader, onClick } =
    props;
  const name = (
    <XText fontSize={isHeader ? 9 : 11} weight="bold" lineClamp={descriptionLineClamp ?? 1}>
      {productDescription}
    </XText>
  );
  const details = productDetails(props).map((detail) => <Detail key={detail.label} {...detail} />);
  return (
    <>
      {upperStates && (
        <div className={styles.upperTags}>
          <TagLine tags={upperStates} />
        </div>
      )}
      <XBox orientation="horizontal" gap="m" onClick={onClick && (() => onClick())}>
        <Picture {...props} />
        <div className={styles.texts}>
          {isHeader ? <h1 className={styles.name}>{name}</h1> : name}
          {isHeader ? (
            // Tags are known later than the rest, and must not move what stands below the header.
            <div className={styles.details}>
              {details}
              {states && states.length > 0 && <TagLine tags={states} />}
            </div>
          ) : (
            details
          )}
        </div>
        {props.rightArrow && <XIcon name="chevron-right-extrabold" size="xs" />}
      </XBox>
    </>
  );
}

const Detail = ({ label, value, oneLine }: ProductDetail) => (
  <XText
    fontSize={11}
    color="dim"
    lineHeight={oneLine ? undefined : 'title'}
    className={oneLine ? styles.oneLine : undefined}
  >
    {label}{' '}
    <XText weight="bold" color="medium">
      {value}
    </XText>
  </XText>
);

/**
 * Marks a picture as loaded, without rendering anything again. Otherwise the stand-in picture behind it would show at
 * its sides.
 */
const coverStandIn = ({ currentTarget }: SyntheticEvent<HTMLElement>) => {
  currentTarget.dataset.loaded = '';
};

function Picture({ src, disablePreview, onClick, onClickRemove }: ProductItemProps) {
  return (
    <span className={styles.picture} onLoadCapture={coverStandIn}>
      <XImagePreview
        src={src ?? defaultProduct}
        default={defaultProduct}
        rounded="s"
        border="solid"
        disabled={disablePreview}
      />
      {!onClick && onClickRemove && (
        <button
          type="button"
          className={styles.remove}
          aria-label="Remover"
          onClick={(event) => {
            event.stopPropagation();
            onClickRemove();
          }}
        >
          <XIcon name="x-outline" size="xs" />
        </button>
      )}
    </span>
  );
}

const Skeleton = () => (
  <div className={styles.skeleton} aria-busy="true">
    <div className={styles.skeletonPicture}>
      <XSkeleton type="image" className={styles.skeletonImage} />
    </div>
    <div className={styles.skeletonLines}>
      <XSkeleton type="text" size="s" width="xl" />
      <XSkeleton type="text" size="s" width="l" />
      <XSkeleton type="text" size="s" width="m" />
      <XSkeleton type="text" size="s" width="s" />
    </div>
  </div>
);
