import { type HeaderTag, XHeader } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { ProductItem, type ProductItemProps } from './ProductItem';

interface HeaderProductProps
  extends Pick<
    ProductItemProps,
    | 'src'
    | 'ean'
    | 'productDescription'
    | 'sku'
    | 'stock'
    | 'unit'
    | 'skeleton'
    | 'descriptionLineClamp'
    | 'curve'
    | 'states'
    | 'store'
    | 'weightVariable'
  > {
  onBack?(): void;
  tags?: HeaderTag[];
  children?: ReactNode;
}

export function HeaderProduct({ onBack, tags, children, ...product }: HeaderProductProps) {
  return (
    <XHeader onBack={onBack} tags={tags}>
      <ProductItem {...product} isHeader />
      {children}
    </XHeader>
  );
}
