import {
  deliverOnce,
  LabelledValue,
  notify,
  Unanswered,
  useBack,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import {
  capitalize,
  type IDonnation,
  ProductItem,
  SettingsClient,
} from '@mobile/ondra-br-common-components';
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
import { useRef, useState } from 'react';
import { Navigate } from 'react-router-dom';
import { DonnationProductInput } from '../components/DonnationProductInput';
import { useDonnation } from '../contexts/donations-context';
import { CD_CHANNELS, labelIn, ORGANIZATIONS } from '../donation/organization';
import { recentDonations, sendDonation, sentText } from '../donation/send-donation';

export function ProductDonnation() {
  const { selectPreCollection } = useDonnation();
  if (!selectPreCollection) return <Navigate to="/tools/donnations" replace />;
  return <Products donation={selectPreCollection} />;
}

/** What is given away, and how much of it. */
function Products({ donation }: { donation: IDonnation }) {
  const { store, product, setProduct, setSelectPreCollection, ...context } = useDonnation();
  const { donnationList, setDonnationList, handleScan, handleAnalytics } = context;
  const { back } = useNavigation();
  const [isAsking, setAsking] = useState<'save' | 'modify'>();
  const [deliver] = useState(deliverOnce);
  const known = useRef(donnationList);
  const { products } = donation;
  const setProducts = (next: typeof products) =>
    setSelectPreCollection({ ...donation, products: next });

  const handleBack = () => {
    if (product) setProduct(undefined);
    else back();
  };
  useBack(handleBack);

  const handleAddProduct = () => {
    if (!product) return;
    if (products.some(({ sku }) => sku === product.sku)) return setAsking('modify');
    setProducts([...products, product]);
    setProduct(undefined);
  };
  const answerModify = (key: string) => {
    if (key === 'modify' && product) {
      setProducts(products.map((line) => (line.sku === product.sku ? product : line)));
    }
    setProduct(undefined);
    setAsking(undefined);
  };
  const remove = (removed: string | number) => {
    setProducts(products.filter(({ sku }) => sku !== removed));
    notify('success', 'O item foi removido com sucesso');
  };

  const handleCreate = async () => {
    setAsking(undefined);
    try {
      const sale = await withOverlay('Salvando...', async () => {
        known.current ??= await recentDonations(donation.store);
        return sendDonation(deliver, donation, known.current ?? []);
      });
      // The sale stands, whatever becomes of the note for the next one.
      await SettingsClient.set('LAST_DONNATION', donation).catch(() => undefined);
      handleAnalytics('VERA_VADIZU_CREATE');
      notify('success', sentText(sale), { duration: 5 });
      setDonnationList(undefined);
      await back(2);
      setSelectPreCollection(undefined);
    } catch (error) {
      console.error('The donation was not saved:', (error as Error).message);
      notify(
        'error',
        error instanceof Unanswered
          ? 'Ocorreu um erro ao salvar a doação! Ela pode já estar registrada: confira a lista antes de salvar novamente.'
          : 'Ocorreu um erro ao salvar a doação!',
      );
    }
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
              {labelIn(ORGANIZATIONS, donation.organizationId)}
            </LabelledValue>
            <LabelledValue bold label="Canal distribuição">
              {labelIn(CD_CHANNELS, donation.cdChannel)}
            </LabelledValue>
            <LabelledValue bold label="Beneficiário">
              {capitalize(donation.beneficiaryName)}
            </LabelledValue>
          </XBox>
          {product ? (
            <DonnationProductInput {...{ product, setProduct, handleAddProduct }} />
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
          onClick={() => handleScan(true)}
        />
      )}
      <XFooter>
        <XButton
          size="xl"
          text="Salvar doação"
          disabled={products.length === 0 || product !== undefined}
          onClick={() => setAsking('save')}
        />
      </XFooter>
      <XModal
        visible={isAsking === 'save'}
        title="Deseja salvar a doação?"
        subtitle="A doação será enviada para o sistema"
        actions={[{ key: 'save', text: 'Sim, salvar', type: 'solid' }]}
        onActionClick={handleCreate}
        onClose={() => setAsking(undefined)}
      />
      <XModal
        visible={isAsking === 'modify'}
        icon="alert-bold-filled"
        title="Você já adicionou este item"
        subtitle="Deseja modificar a quantidade?"
        actions={[
          { key: 'modify', text: 'Sim, modificar', type: 'solid' },
          { key: 'abort', text: 'Cancelar', type: 'outline' },
        ]}
        onActionClick={answerModify}
        onClose={() => setAsking(undefined)}
      />
    </XPage>
  );
}
