import {
  LabelledValue,
  notify,
  quantityChangeText,
  useBackButton,
  useNavigation,
} from '@mobile/feature-kit';
import {
  capitalize,
  type IDonnation,
  type IDonnationProduct,
  ProductItem,
} from '@mobile/ondra-br-common-components';
import { formatQuantity, isSameCode } from '@mobile/platform';
import {
  XBody,
  XBox,
  XButton,
  XFloatButton,
  XFooter,
  XHeader,
  XModal,
  XPage,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { Navigate } from 'react-router-dom';
import { DonnationProductInput } from '../components/DonnationProductInput';
import { useDonnation } from '../contexts/donations-context';
import { useSaveDonation } from '../contexts/use-save-donation';
import { possibleSalesText } from '../donation/donation-texts';
import {
  CD_CHANNELS as DISTRIBUTION_CHANNELS,
  findLabel,
  ORGANIZATIONS,
} from '../donation/sales-organizations';

const formatAmount = ({ quantity, weightVariable, unit_measurement }: IDonnationProduct) =>
  formatQuantity(quantity, { weightVariable, unit: unit_measurement });

/** The second step of a donation. Without a donation, as after a restart, it leads back to the list. */
export function ProductDonnation() {
  const { selectPreCollection: donation } = useDonnation();
  if (!donation) return <Navigate to="/tools/donnations" replace />;
  return <Products donation={donation} />;
}

function Products({ donation }: { donation: IDonnation }) {
  const { store, product, setProduct, handleScan, ...work } = useDonnation();
  const { save, possible, decide, decideLater } = useSaveDonation(donation);
  const { back } = useNavigation();
  const [question, setQuestion] = useState<'save' | 'modify'>();
  const { products } = donation;
  /** The line that the donation already has of the scanned product. */
  const added = product && products.find(({ sku }) => isSameCode(sku, product.sku));
  const setProducts = (next: typeof products) =>
    work.setSelectPreCollection({ ...donation, products: next });

  /** A step back first gives up the product that was just scanned. */
  const handleBack = () => {
    if (product) setProduct(undefined);
    else back();
  };
  useBackButton(handleBack);

  const handleAddProduct = () => {
    if (!product) return;
    if (added) return setQuestion('modify');
    setProducts([...products, product]);
    setProduct(undefined);
  };
  const handleModifyAnswer = (key: string) => {
    if (key === 'modify' && product) {
      setProducts(products.map((line) => (isSameCode(line.sku, product.sku) ? product : line)));
    }
    setProduct(undefined);
    setQuestion(undefined);
  };
  const remove = (removed: string | number) => {
    setProducts(products.filter(({ sku }) => sku !== removed));
    notify('success', 'O item foi removido com sucesso');
  };

  const handleCreate = () => {
    setQuestion(undefined);
    void save();
  };
  return (
    <XPage>
      <XHeader
        title="Doação"
        tags={[{ type: 'text', text: store?.Loja.id ?? '' }]}
        onBack={handleBack}
      />
      <XBody>
        <XBox gap="l">
          <XBox gap="s">
            <LabelledValue bold label="Organização vendas">
              {findLabel(ORGANIZATIONS, donation.organizationId)}
            </LabelledValue>
            <LabelledValue bold label="Canal distribuição">
              {findLabel(DISTRIBUTION_CHANNELS, donation.cdChannel)}
            </LabelledValue>
            <LabelledValue bold label="Beneficiário">
              {capitalize(donation.beneficiaryName)}
            </LabelledValue>
          </XBox>
          {product ? (
            <DonnationProductInput
              product={product}
              setProduct={setProduct}
              handleAddProduct={handleAddProduct}
            />
          ) : (
            products.map((line) => (
              <ProductItem
                key={line.sku}
                src={line.imageUrl}
                productDescription={line.productDescription}
                sku={line.sku}
                qty={line.quantity || '0'}
                unit={line.unit_measurement}
                weightVariable={line.weightVariable}
                onClickRemove={() => remove(line.sku)}
                withDivider
              />
            ))
          )}
        </XBox>
      </XBody>
      {!product && (
        <XFloatButton
          icon="scan-outline"
          label="Escanear mercadoria"
          onClick={() => handleScan({ backToHere: true })}
        />
      )}
      <XFooter>
        <XButton
          size="xl"
          text="Salvar doação"
          disabled={products.length === 0 || product !== undefined}
          onClick={() => setQuestion('save')}
        />
      </XFooter>
      <XModal
        visible={question === 'save'}
        title="Deseja salvar a doação?"
        subtitle="A doação será enviada para o sistema"
        actions={[{ key: 'save', text: 'Sim, salvar', type: 'solid' }]}
        onActionClick={handleCreate}
        onClose={() => setQuestion(undefined)}
      />
      <XModal
        visible={question === 'modify'}
        icon="alert-bold-filled"
        title="Você já adicionou este item"
        subtitle={
          added &&
          `Deseja modificar a quantidade? ${quantityChangeText(formatAmount(added), formatAmount(product))}`
        }
        actions={[
          { key: 'modify', text: 'Sim, modificar', type: 'solid' },
          { key: 'abort', text: 'Cancelar', type: 'outline' },
        ]}
        onActionClick={handleModifyAnswer}
        onClose={() => setQuestion(undefined)}
      />
      <XModal
        visible={possible !== undefined}
        icon="alert-bold-filled"
        title="Esta doação já está registrada?"
        subtitle={possible && possibleSalesText(possible.sales)}
        actions={[
          { key: 'registered', text: 'Sim, já está', type: 'solid' },
          { key: 'send', text: 'Não, enviar novamente', type: 'outline' },
        ]}
        onActionClick={(key) => void decide(key)}
        onClose={decideLater}
      />
    </XPage>
  );
}
