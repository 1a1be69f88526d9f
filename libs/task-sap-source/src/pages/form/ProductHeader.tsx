import { useGoBack } from '@mobile/feature-kit';
import { capitalize, HeaderProduct, type IProduct } from '@mobile/ondra-br-common-components';
import { FigureCards, TASK_KINDS, textTags } from '@mobile/task-kind';
import { productFigures } from './product-figures';

export const ProductHeader = ({ product }: { product: IProduct }) => (
  <HeaderProduct
    onBack={useGoBack()}
    tags={textTags(product.storeCode, TASK_KINDS.sap.title)}
    src={product.imageUrl}
    ean={product.ean}
    sku={product.sku}
    productDescription={capitalize(product.longName)}
    descriptionLineClamp={2}
  >
    <FigureCards figures={productFigures(product)} />
  </HeaderProduct>
);
