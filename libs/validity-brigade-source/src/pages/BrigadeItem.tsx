import { notify, rememberPage, useGoBack, useLeavePage } from '@mobile/feature-kit';
import { capitalize, HeaderProduct } from '@mobile/ondra-br-common-components';
import { formatErpDay } from '@mobile/platform';
import { Facts, textTags } from '@mobile/task-kind';
import {
  XBody,
  XBox,
  XButton,
  XCardCounter,
  XDatepickerInput,
  XFooter,
  XFormItem,
  XModal,
  XPage,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { Navigate } from 'react-router-dom';
import { ValidityDates } from '../components/ValidityDates';
import { useBrigade } from '../contexts/BrigadeProvider';
import { describeEntry, formatSku } from '../entries/format-entry';
import { PLACES } from '../entries/places';

const MAX_QUANTITY = 99_999;

/** Adds an expiry date to the scanned product, and lists those that the ERP has for this place. */
export function BrigadeItem() {
  const brigade = useBrigade();
  const { store, selectedProduct, handleScan, handleInclude: addEntry } = brigade;
  const { validity, setValidity, quantity, setQuantity } = brigade;
  const leaveIfHere = useLeavePage();
  const goBack = useGoBack();
  const [isIncluding, setIncluding] = useState(false);
  // After a reload no product is chosen.
  if (!selectedProduct) return <Navigate to="/tools/validity-brigade" replace />;

  const { local, longName, ean, sku, imageUrl, rebaixa } = selectedProduct;
  const isComplete = validity !== undefined && quantity > 0;
  const newEntryText =
    validity &&
    describeEntry({
      DESCMERCA: longName,
      QUANTIDADE: String(quantity),
      VALIDADE: formatErpDay(validity),
    });
  // The next product takes this one's place. Date and quantity stay.
  const scanNext = () => handleScan(local, { samePage: true });

  async function confirm(next: string) {
    if (!validity) return;
    const isHere = rememberPage();
    if (!(await addEntry(quantity, formatErpDay(validity)))) {
      // The user goes on to the next product all the same: the message says what to enter again, and stays longer.
      notify('error', `Erro ao armazenar os dados. ${newEntryText}`, { duration: 15 });
    }
    setIncluding(false);
    if (next === 'leave') leaveIfHere();
    else if (isHere()) scanNext();
  }
  return (
    <XPage>
      <HeaderProduct
        onBack={goBack}
        tags={textTags(store?.Loja.id, `Brigada de validade - ${PLACES[local].name}`)}
        src={imageUrl}
        ean={ean}
        sku={formatSku(sku)}
        productDescription={capitalize(longName)}
        descriptionLineClamp={1}
      />
      <XBody>
        <XBox gap="m">
          <Facts facts={[{ label: 'Rebaixa de preço', value: rebaixa ? 'SIM' : 'NÃO' }]} />
          <XFormItem label="Data de validade">
            <XDatepickerInput
              type="single"
              title="Data de validade"
              placeholder="dd / mm / aaaa"
              format="dd/mm/yyyy"
              confirmText="Confirmar"
              required
              value={validity}
              onChange={setValidity}
            />
          </XFormItem>
          <XCardCounter
            title="Quantidade"
            editable
            max={MAX_QUANTITY}
            count={quantity}
            decimals={0}
            onChange={setQuantity}
          />
          <ValidityDates />
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          text="Incluir produto"
          type="solid"
          size="xl"
          disabled={!isComplete}
          onClick={() => setIncluding(true)}
        />
        <XButton text="Escanear outro produto" type="outline" size="xl" onClick={scanNext} />
      </XFooter>
      <XModal
        visible={isIncluding}
        title="Tem certeza de que deseja incluir a data de validade?"
        subtitle={newEntryText}
        actions={[
          { key: 'scan', text: 'Incluir e escanear outro produto', type: 'solid' },
          { key: 'leave', text: 'Sim, incluir e escolher um novo local', type: 'outline' },
        ]}
        onActionClick={confirm}
        onClose={() => setIncluding(false)}
      />
    </XPage>
  );
}
