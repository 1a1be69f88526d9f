import { DefaultProductImage, float2weight } from '@mobile/ondra-br-common-components';
import { formatDateOrEmpty } from '@mobile/platform';
import {
  type Color,
  type TagState,
  XBox,
  XCard,
  XDivider,
  XIcon,
  XImagePreview,
  XSkeleton,
  XTag,
  XTagState,
  XText,
  XVSpace,
} from '@team_tovi/kelpa';
import { parseAmount } from '../figures/format-values';
import { useSales } from '../state/use-sales';
import styles from './XHeaderProduct.module.css';

/** Other apps know the button by this class. */
const REMOVE_CLASS = 'product-item-close-button';

interface HeaderProductProps {
  src?: string;
  productDescription?: string;
  descriptionLineClamp?: number;
  /** In a page's header: with a larger name, and no room below. */
  isHeader?: boolean;
  ean?: string | number;
  sku?: string | number;
  validityDate?: Date | string;
  curve?: string;
  /** What was counted in all places together: "Quantidade Total". */
  qtyCounted?: number;
  qty?: number | string;
  /** Written as "Data". The app that gives it knows what happened on that day. */
  date?: string;
  unit?: string;
  /** The product is weighed: quantities have three decimals. */
  weightVariable?: boolean;
  /** A written amount. */
  price?: string;
  stock?: number | string;
  /** Tags below the product: one with a `state` is filled, another one has the colour `status`. */
  states?: { text: string; state?: TagState; status?: Color }[];
  skeleton?: boolean;
  rightArrow?: boolean;
  onClick?(): void;
  /** Offers to take the product away, where a tap on it does nothing else. */
  onClickRemove?(): void;
  withDivider?: boolean;
}

/** A product with what is known of it. This app gives only a part of the props, other apps the rest. */
export function XHeaderProduct(props: HeaderProductProps) {
  const { skeleton, states = [], isHeader, withDivider } = props;
  return (
    <XBox gap="m">
      {skeleton ? <ProductSkeleton /> : <Identity {...props} />}
      <PriceAndStock {...props} />
      {!skeleton && states.length > 0 && (
        <XBox orientation="horizontal" gap="s" wrap>
          {states.map(({ text, state, status }) =>
            state ? (
              <XTagState key={text} type="solid" text={text} state={state} />
            ) : (
              <XTag key={text} text={text} color={status} />
            ),
          )}
        </XBox>
      )}
      {!isHeader && <XVSpace size="xs" />}
      {withDivider && <XDivider />}
    </XBox>
  );
}

const ProductSkeleton = () => (
  <div className={styles.product}>
    <XSkeleton type="image" style={{ width: 64, height: 64 }} />
    <div className={styles.texts}>
      <XSkeleton type="text" width="xl" />
      <XSkeleton type="text" width="l" />
      <XSkeleton type="text" width="m" />
      <XSkeleton type="text" width="s" />
    </div>
  </div>
);

function Identity(props: HeaderProductProps) {
  const { src = '', descriptionLineClamp = 1, isHeader, rightArrow } = props;
  const { onClick, onClickRemove } = props;
  return (
    <XBox onClick={onClick}>
      <div className={styles.product}>
        <div className={styles.picture}>
          <XImagePreview src={src} default={DefaultProductImage} rounded="s" border="solid" />
          {onClickRemove && !onClick && (
            <button
              type="button"
              className={`${styles.remove} ${REMOVE_CLASS}`}
              aria-label="Remover"
              onClick={onClickRemove}
            >
              <XIcon name="x-outline" size="xs" />
            </button>
          )}
        </div>
        <div className={styles.texts}>
          <XText weight="bold" fontSize={isHeader ? 9 : 11} lineClamp={descriptionLineClamp}>
            {props.productDescription}
          </XText>
          {productDetails(props).map(([label, value]) => (
            <span key={label} className={styles.fact}>
              <span>{label}</span> <strong>{value}</strong>
            </span>
          ))}
        </div>
        {rightArrow && <XIcon name="chevron-right-extrabold" size="xs" />}
      </div>
    </XBox>
  );
}

function productDetails({ unit, weightVariable, qty, qtyCounted, ...product }: HeaderProductProps) {
  const amount = (value: number | string = '') =>
    unit
      ? `${float2weight(Number(String(value).replaceAll(',', '.')) || 0, weightVariable)} ${unit}`
      : value;
  const details: [string, string | number | undefined, boolean][] = [
    ['EAN', product.ean, Boolean(product.ean)],
    ['SKU', product.sku, true],
    [
      'Data de validade',
      formatDateOrEmpty(product.validityDate),
      product.validityDate !== undefined,
    ],
    ['Curva', product.curve, Boolean(product.curve)],
    ['Quantidade Total', amount(qtyCounted), qtyCounted !== undefined],
    ['Quantidade', amount(qty), qty !== undefined],
    ['Data', product.date, product.date !== undefined],
  ];
  return details.filter(([, , isShown]) => isShown);
}

function PriceAndStock({ price = '', stock = '', unit = '', skeleton }: HeaderProductProps) {
  const { _translate } = useSales();
  const hasPrice = skeleton || parseAmount(price) > 0;
  // A stock of 0 is shown only beside a price.
  const hasStock = hasPrice || parseAmount(String(stock)) !== 0;
  if (!hasPrice && !hasStock) return null;
  // Other apps also show products outside of a sales module, where `_translate` is missing.
  const card = (key: string, value: string) => (
    <XCard border="solid" className={styles.figure}>
      <XText fontSize={11} color="dim">
        {_translate?.(key)}
      </XText>
      <XText weight="bold" fontSize={10} skeleton={skeleton}>
        {value}
      </XText>
    </XCard>
  );
  return (
    <div className={styles.figures}>
      {hasPrice && card('PRICE', price)}
      {hasStock && card('STOCK', `${stock} ${unit}`)}
    </div>
  );
}
