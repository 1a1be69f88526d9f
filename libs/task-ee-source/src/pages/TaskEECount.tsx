import { useGoBack, VirtualList } from '@mobile/feature-kit';
import { capitalize, number2Currency, ProductItem } from '@mobile/ondra-br-common-components';
import { textTags } from '@mobile/task-kind';
import {
  XBody,
  XBox,
  XButton,
  XCard,
  XCounter,
  XDivider,
  XFooter,
  XHeader,
  XPage,
  XText,
  XVSpace,
} from '@team_tovi/kelpa';
import { useEffect } from 'react';
import { useTaskEE } from '../contexts/EEProvider';
import { useSendPrint } from '../printing/use-send-print';

const MAX_LABELS = 999;

/** The chosen products. For a mobile printer, the user also says how many labels each gets. */
export function TaskEECount() {
  const { store, selection, quantities, setQuantities, printerType, selectedPrinter } = useTaskEE();
  const send = useSendPrint();
  const goBack = useGoBack();
  const { selected } = selection;
  const isMobile = printerType === 'mobile';
  // A page loaded anew knows of no choice.
  useEffect(() => {
    if (!printerType) goBack();
  }, [printerType, goBack]);

  const hasLabels = selected.some(({ hash }) => (quantities[hash] ?? 0) > 0);
  return (
    <XPage>
      <XHeader
        onBack={goBack}
        tags={textTags(store?.Loja.id, 'Emissão de Etiqueta ')}
        title={`Impressão ${isMobile ? `Móvel - ${selectedPrinter ?? ''}` : 'Pricefy'}`}
        subtitle={isMobile ? 'Selecione o número de etiquetas' : 'Confira os produtos selecionados'}
      />
      <XBody>
        <VirtualList
          items={selected}
          keyOf={({ hash }) => hash}
          estimatedHeight={isMobile ? 190 : 120}
          gap={12}
          renderRow={({ hash, product_img, ean, sku, product_name, current_price }) => (
            <XCard>
              <ProductItem
                src={product_img}
                ean={ean}
                sku={sku}
                productDescription={capitalize(product_name)}
                descriptionLineClamp={2}
                price={number2Currency(current_price ?? undefined)}
              />
              {isMobile && (
                <>
                  <XDivider />
                  <XVSpace size="s" />
                  <XBox
                    orientation="horizontal"
                    horizontalAlign="between"
                    verticalAlign="center"
                    gap="s"
                    wrap
                  >
                    <XText weight="bold">Quantidade etiqueta</XText>
                    <XCounter
                      label="Quantidade etiqueta"
                      max={MAX_LABELS}
                      value={quantities[hash] ?? 0}
                      onChange={(count) =>
                        setQuantities((before) => ({ ...before, [hash]: count }))
                      }
                    />
                  </XBox>
                </>
              )}
            </XCard>
          )}
        />
      </XBody>
      <XFooter>
        <XButton
          text="Imprimir etiquetas"
          type="solid"
          size="xl"
          disabled={isMobile && !hasLabels}
          onClick={send}
        />
      </XFooter>
    </XPage>
  );
}
