import type { IProduct } from '@mobile/ondra-br-common-components';
import { XFormItem, XSelect, XSelectMultiple, XTextField } from '@team_tovi/kelpa';
import { MultiSelect } from '../../component/MultiSelect';
import { OPTIONS_PRICE_VALIDTY, OPTIONS_SELECT_WRONG_PRICE } from '../../constants/options';
import { choicesFor } from '../../new-request/choose-motive';
import type { TypedRequest } from '../../new-request/typed-request';
import { PriceFields } from './PriceFields';
import { SurplusFields } from './SurplusFields';
import { WrongPriceType } from './WrongPriceType';

export interface FieldsProps {
  typed: TypedRequest;
  change(part: Partial<TypedRequest>): void;
  product: IProduct;
}

/** What the chosen motive asks for. */
export function MotiveFields(props: FieldsProps & { isManager: boolean }) {
  const { typed, change, product, isManager } = props;
  const { motive } = typed;
  const priceFields = (
    <PriceFields
      price={typed.suggestedPrice}
      pmz={product.pricePmz}
      motive={motive}
      isManager={isManager}
      change={(suggestedPrice) => change({ suggestedPrice })}
    />
  );
  const validity = (
    <XFormItem label="Validade do preço">
      <XSelect
        title="Selecione a validade"
        modalTitle="Validade do preço"
        confirmText="Aceitar"
        options={OPTIONS_PRICE_VALIDTY}
        value={typed.priceValidity}
        onChange={(option) => change({ priceValidity: option?.value })}
      />
    </XFormItem>
  );
  const choices = choicesFor(motive, isManager);
  if (choices) {
    return (
      <>
        <MultiSelect
          options={choices.places}
          selecteds={typed.selectedWrongPromoPrice}
          other={typed.otherWrongPromoPrice}
          onChange={(selectedWrongPromoPrice) => change({ selectedWrongPromoPrice })}
          onChangeOther={(otherWrongPromoPrice) => change({ otherWrongPromoPrice })}
        />
        <WrongPriceType options={choices.priceTypes} typed={typed} change={change} />
        {priceFields}
      </>
    );
  }
  switch (motive) {
    case 'regular_price':
      return (
        <>
          <XFormItem label="Qual preço está errado?">
            <XSelectMultiple
              options={OPTIONS_SELECT_WRONG_PRICE}
              value={typed.selectedWrongRegularPrice}
              subtitle=""
              confirmText="Continuar"
              onChange={(options) =>
                change({ selectedWrongRegularPrice: options.map(({ value }) => value) })
              }
            />
          </XFormItem>
          {priceFields}
        </>
      );
    case 'reaction_competitive_offer':
      return (
        <>
          {priceFields}
          <XTextField
            label="Concorrente"
            placeholder="Digite"
            value={typed.concorrente}
            onChange={({ target }) => change({ concorrente: target.value })}
          />
          {validity}
        </>
      );
    case 'overstocked_product':
    case 'bad_quality':
      return (
        <>
          {priceFields}
          <SurplusFields {...{ typed, change, product }} />
          {validity}
        </>
      );
    default:
      return null;
  }
}
