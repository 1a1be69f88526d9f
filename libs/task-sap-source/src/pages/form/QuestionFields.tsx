import { XFormItem, XSelect, XSelectMultiple, XTextField } from '@team_tovi/kelpa';
import { MultiSelect } from '../../components/MultiSelect';
import type { Question } from '../../motives/motives';
import { OPTIONS_PRICE_VALIDTY, OPTIONS_SELECT_WRONG_PRICE } from '../../motives/options';
import type { FieldsProps } from './MotiveFields';
import { SurplusFields } from './SurplusFields';
import { WrongPriceType } from './WrongPriceType';

export function QuestionFields({ question, ...props }: FieldsProps & { question: Question }) {
  const { typed, change, isManager } = props;
  switch (question.asks) {
    case 'wrong offer':
      return (
        <>
          <MultiSelect
            options={isManager ? question.places.managers : question.places.checkers}
            selecteds={typed.selectedWrongPromoPrice}
            other={typed.otherWrongPromoPrice}
            onChange={(selectedWrongPromoPrice) => change({ selectedWrongPromoPrice })}
            onChangeOther={(otherWrongPromoPrice) => change({ otherWrongPromoPrice })}
          />
          <WrongPriceType options={question.priceTypes} typed={typed} change={change} />
        </>
      );
    case 'regular prices':
      return (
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
      );
    case 'competitor':
      return (
        <XTextField
          label="Concorrente"
          placeholder="Digite"
          value={typed.concorrente}
          onChange={({ target }) => change({ concorrente: target.value })}
        />
      );
    case 'surplus stock':
      return <SurplusFields {...props} label={question.label} />;
    case 'validity':
      return (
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
  }
}
