import { LabelledValue } from '@mobile/feature-kit';
import {
  capitalize,
  type IProduct,
  number2Currency,
  ProductItem,
} from '@mobile/ondra-br-common-components';
import { FigureCards } from '@mobile/task-kind';
import { XBox, XModal } from '@team_tovi/kelpa';
import { questionsOf, rulesOf } from '../../motives/motives';
import { requestItems } from '../../new-request/request-items';
import type { TypedRequest } from '../../new-request/typed-request';
import { productFigures } from './product-figures';

interface ConfirmModalProps {
  visible: boolean;
  product: IProduct;
  typed: TypedRequest;
  confirm(): void;
  close(): void;
}

export function ConfirmModal({ visible, product, typed, confirm, close }: ConfirmModalProps) {
  // The PMZ only matters for the margin, which isn't shown here.
  const { price_validity, proposed_price } = requestItems(typed, product.pricePmz);
  // A quantity typed for another motive doesn't count.
  const hasSurplus = questionsOf(typed.motive).some(({ asks }) => asks === 'surplus stock');
  const surplus = hasSurplus ? (typed.qtdExcedente ?? 0) : 0;
  return (
    <XModal
      visible={visible}
      size="auto"
      title="Deseja enviar a solicitação?"
      actions={[
        { key: 'confirm', text: 'Sim, confirmar!', type: 'solid' },
        { key: 'back', text: 'Voltar', type: 'outline' },
      ]}
      onActionClick={(key) => (key === 'confirm' ? confirm() : close())}
      onClose={close}
    >
      <XBox gap="m">
        <ProductItem
          src={product.imageUrl}
          ean={product.ean}
          sku={product.sku}
          productDescription={capitalize(product.longName)}
          descriptionLineClamp={2}
        />
        <FigureCards figures={productFigures(product)} />
        {price_validity ? (
          <LabelledValue label="Validade do preço">{price_validity} Horas</LabelledValue>
        ) : null}
        <FigureCards
          figures={[
            {
              label: rulesOf(typed.motive)?.confirmedPriceLabel ?? 'Preço sugerido',
              value: number2Currency(proposed_price),
            },
            ...(surplus > 0 ? [{ label: 'Quantidade excedente', value: String(surplus) }] : []),
          ]}
        />
      </XBox>
    </XModal>
  );
}
