import {
  SelectableRow,
  useGoBack,
  useLeavePage,
  useSelection,
  VirtualList,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  capitalize,
  HeaderSectionProductList,
  type IProduct,
  ProductItem,
} from '@mobile/ondra-br-common-components';
import { textTags } from '@mobile/task-kind';
import { XBody, XButton, XEmptyState, XFooter, XModal, XPage } from '@team_tovi/kelpa';
import { useCallback, useState } from 'react';
import { CodeEntry } from './CodeEntry';
import { keyOf } from './product-drafts';
import { useAddProduct } from './use-add-product';
import { useProductDrafts } from './use-product-drafts';
import { useRefreshedProducts } from './use-refreshed-products';
import { useSendRequests } from './use-send-requests';

/** Gathers products over the day, and has them all counted with one tap. */
export function StockAdjustToolCreationListProducts() {
  const { store } = useProfile();
  const drafts = useProductDrafts(store?.Loja.id);
  const { products, isKnownEmpty, load, add, remove, change } = drafts;
  const getRefreshedProducts = useRefreshedProducts(products, change);
  const selection = useSelection({ items: products, keyOf });
  const { isActive: isRemoving, selected, isSelected, toggle } = selection;
  const addByCode = useAddProduct({ load, add });
  const send = useSendRequests(getRefreshedProducts, remove);
  const [isConfirming, setIsConfirming] = useState(false);
  const leave = useLeavePage(); // unless the user has left by then

  async function removeSelected() {
    for (const product of selected) await remove(product);
    // Or a product that joins the list again would be marked for removal.
    selection.clear();
  }
  const renderRow = useCallback(
    (product: IProduct) => (
      <SelectableRow
        isSelected={isRemoving ? isSelected(product) : undefined}
        toggle={() => toggle(product)}
      >
        <ProductItem
          src={product.imageUrl}
          disablePreview
          ean={product.ean}
          sku={product.sku}
          curve={product.curve || undefined}
          productDescription={capitalize(product.longName)}
          descriptionLineClamp={2}
          stock={product.stockInventory}
          unit={product.saleUnit}
          weightVariable={product.weightVariable}
          withDivider
          onClick={isRemoving ? () => toggle(product) : undefined}
        />
      </SelectableRow>
    ),
    [isRemoving, isSelected, toggle],
  );
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id)}
        title="Ajuste de Estoque"
        subtitle="Movimentação de Mercadorias"
        showPendings={products.length > 0}
        pendings={products.length}
        onClickRemoveSelected={(isCancelled) => !isCancelled && removeSelected()}
        childrenOnEnd
        {...selection.headerProps}
      >
        <CodeEntry addProduct={addByCode} />
      </HeaderSectionProductList>
      {isKnownEmpty ? (
        <XBody isFull>
          <XEmptyState
            type="not-found"
            title="Você tem tudo em ordem"
            subtitle="Nenhum produto selecionado"
            centered
          />
        </XBody>
      ) : (
        <XBody>
          <VirtualList
            items={products}
            keyOf={keyOf}
            renderRow={renderRow}
            estimatedHeight={140}
            gap={16}
          />
        </XBody>
      )}
      <XFooter>
        <XButton
          text="Criar solicitação"
          type="solid"
          size="xl"
          disabled={isRemoving || !products.length}
          onClick={() => setIsConfirming(true)}
        />
      </XFooter>
      <XModal
        visible={isConfirming}
        title="Deseja criar a solicitação de ajuste de estoque?"
        actions={[{ key: 'confirm', text: 'Confirmar', type: 'solid' }]}
        onActionClick={() => {
          setIsConfirming(false);
          send().then(leave); // what could not be sent stays on the list
        }}
        onClose={() => setIsConfirming(false)}
      />
    </XPage>
  );
}
