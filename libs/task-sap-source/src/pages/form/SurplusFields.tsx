import { NumberField } from '@mobile/feature-kit';
import { clock, PIECES, parseTypedNumber } from '@mobile/platform';
import { XAlert, XDatepickerInput, XFormItem } from '@team_tovi/kelpa';
import { hasExpiry } from '../../new-request/can-send';
import { findExpiryProblem } from '../../new-request/find-expiry-problem';
import type { FieldsProps } from './MotiveFields';

/** Why the product gets no other price. */
const EXPIRY_ERRORS = {
  expired: 'O produto está vencido. Solicite a retirada do ponto de venda.',
  brigade:
    'Este produto está prestes a iniciar o processo de Brigada de Validade. A solicitação não pode ser processada.',
};

/** Asks how much of the product there is too much, and when it expires. */
export function SurplusFields(props: FieldsProps & { label: string }) {
  const { label, typed, change, product } = props;
  const { qtdExcedente, productValidity } = typed;
  const expiryProblem = findExpiryProblem(typed, clock.now());
  return (
    <>
      <NumberField
        label={label}
        kind={PIECES}
        placeholder="Digite"
        value={qtdExcedente?.toString()}
        onChange={(typed) => change({ qtdExcedente: parseTypedNumber(typed) })}
      />
      {hasExpiry(product.sectionValue) && (
        <>
          <XFormItem label="Data de Validade do produto">
            <XDatepickerInput
              type="single"
              format="dd/mm/yyyy"
              placeholder="Selecione"
              title="Data de Validade do produto"
              confirmText="Aceitar"
              value={productValidity}
              onChange={(day) => change({ productValidity: day?.toISOString() })}
            />
          </XFormItem>
          {expiryProblem && (
            <XAlert type="error" icon="info-bold-filled">
              {EXPIRY_ERRORS[expiryProblem]}
            </XAlert>
          )}
        </>
      )}
    </>
  );
}
