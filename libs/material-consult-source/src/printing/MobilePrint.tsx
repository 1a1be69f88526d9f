import { notify, withOverlay, writeOnce } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  type IDizezuvuPrice,
  type IProduct,
  TasksClient,
} from '@mobile/ondra-br-common-components';
import { formatErpSku } from '@mobile/platform';
import {
  XBox,
  XButton,
  XCardCounter,
  XCollapseCard,
  XModal,
  XOptionRadioButton,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { getFreshProduct } from '../lookup/get-fresh-product';
import { checkLabelType } from './check-label-type';
import { findPrinters, type MobilePrinters } from './find-printers';
import { getPrintError } from './get-print-error';

interface MobilePrintProps {
  product?: IProduct;
  /** What the tills charge. */
  dizezuvu?: IDizezuvuPrice;
  /** The product decides on the label model, not the user. */
  autoSelectLabel?: boolean;
}

interface Choices {
  quantity: number;
  printer?: string;
  /** The code of the label model. */
  model?: string;
}

const MAX_LABELS = 999;
const NO_CHOICES: Choices = { quantity: 0 };

/** Prints the product's shelf label at once, on one of the store's mobile printers. */
export function MobilePrint({ product, dizezuvu, autoSelectLabel }: MobilePrintProps) {
  const { store, userAD } = useProfile();
  const [mobilePrinters, setMobilePrinters] = useState<MobilePrinters>();
  const [isSearching, setSearching] = useState(false);
  const [isOpen, setOpen] = useState(false);
  const [choices, setChoices] = useState(NO_CHOICES);
  const { quantity, printer, model } = choices;
  const update = (change: Partial<Choices>) => setChoices((before) => ({ ...before, ...change }));

  /**
   * Opens the dialog once the printers are there. The call to print names no price: present prices only decide on the
   * label model, unless the user does.
   */
  async function checkPrinters() {
    setChoices(NO_CHOICES);
    setSearching(true);
    const [found, fresh] = await Promise.all([
      findPrinters(store?.Loja.id),
      autoSelectLabel ? getFreshProduct({ product, dizezuvu }, store?.Loja) : { product, dizezuvu },
    ]);
    setSearching(false);
    if (!found) return; // `findPrinters` has told the user
    if (!fresh) return notify('error', 'Erro ao consultar o preço do produto. Tente novamente.');
    setMobilePrinters(found);
    setOpen(true);
    if (autoSelectLabel)
      update({ model: checkLabelType(found.labels, fresh.product ?? {}, fresh.dizezuvu) });
  }

  async function handlePrint() {
    if (!model || !printer || !userAD || !store || !quantity || !product?.sku)
      return notify('error', 'Dados incompletos para o envio');
    const { id } = store.Loja;
    const sku = formatErpSku(product.sku);
    const result = await withOverlay('Enviando...', () =>
      writeOnce({ because: 'No service knows what the printer has printed' }, (writeTo) =>
        writeTo(TasksClient).printMobileNow(
          printer,
          model,
          userAD.toUpperCase(),
          id,
          sku,
          String(quantity),
        ),
      ),
    );
    const error = getPrintError(result);
    if (error) return notify('error', error);
    notify('success', 'Impressão móvel enviada');
    setOpen(false);
  }

  return (
    <>
      <XButton
        text={isSearching ? 'Buscando impressoras disponíveis...' : 'Impressão móvel'}
        type="outline"
        disabled={isSearching}
        onClick={checkPrinters}
      />
      <XModal
        visible={isOpen}
        title="Selecione impressora móvel"
        actions={[
          {
            key: 'print',
            text: 'Imprimir',
            type: 'solid',
            disabled: !(quantity > 0 && printer && model),
          },
        ]}
        onActionClick={handlePrint}
        onClose={() => setOpen(false)}
      >
        <XBox gap="m">
          <XCardCounter
            title="Quantidade etiqueta"
            editable
            decimals={0}
            max={MAX_LABELS}
            count={quantity}
            onChange={(count) => update({ quantity: count })}
          />
          {mobilePrinters?.printers.map((name) => (
            <XOptionRadioButton
              key={name}
              label={name}
              selected={name === printer}
              onChange={() => update({ printer: name === printer ? undefined : name })}
            />
          ))}
          {!autoSelectLabel && (
            <XCollapseCard title="Tipo de Etiqueta">
              <XBox gap="s">
                {mobilePrinters?.labels.map(({ ZLAY_COD, ZLAY_DESC }) => (
                  <XOptionRadioButton
                    key={ZLAY_COD}
                    label={ZLAY_DESC}
                    selected={ZLAY_COD === model}
                    onChange={() => update({ model: ZLAY_COD === model ? undefined : ZLAY_COD })}
                  />
                ))}
              </XBox>
            </XCollapseCard>
          )}
        </XBox>
      </XModal>
    </>
  );
}
