import {
  fetchOnce,
  LoadFailed,
  rememberPage,
  useGoBack,
  useNavigation,
  VirtualList,
  withOverlay,
} from '@mobile/feature-kit';
import { fetchProduct } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import {
  capitalize,
  type IAuditedItem,
  type IStateTag,
  number2Currency,
  ProductItem,
} from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import { textTags } from '@mobile/task-kind';
import { XBody, XFloatButton, XHeader, XPage, XText } from '@team_tovi/kelpa';
import dayjs from 'dayjs';
import { useEffect } from 'react';
import { useAudit } from '../contexts/AuditProvider';
import { LOOKUP_PARAMS } from '../lookup-params';
import { PRODUCT_PAGE, SCAN_CHOICE_PAGE } from '../routes';

/** For tasks raised from an item. */
const TASK_TAGS: [keyof IAuditedItem['options'], IStateTag][] = [
  ['TASK_EE', { text: 'Emissão de Etiqueta', status: 'green' }],
  ['TASK_RG', { text: 'Reabastecimento', status: 'orange' }],
  ['TASK_AV', { text: 'Alerta de Validade', status: 'sky-blue' }],
];

const taskTags = ({ options }: IAuditedItem) =>
  TASK_TAGS.flatMap(([flag, tag]) => (options?.[flag] ? [tag] : []));

/** Lists the products that the user has audited in this store. If there is none, leads to the choice of a scan. */
export function Home() {
  const { store, handleAnalytics } = useProfile();
  const { listAudited, hasFailed, isLoading, fetchAudit } = useAudit();
  const { push, replace } = useNavigation();
  useEffect(() => void fetchAudit(), [fetchAudit]);
  const isEmpty = listAudited?.length === 0;
  useEffect(() => {
    if (isEmpty) replace(SCAN_CHOICE_PAGE);
  }, [isEmpty, replace]);

  /** Opens an item with the product's current prices, also that of the tills (`dizezuvu`). */
  async function open(audited: IAuditedItem) {
    const { EAN11, MATNR } = audited.product;
    const isHere = rememberPage();
    const { product, dizezuvu } = await withOverlay('Buscando novos dados...', () =>
      fetchOnce({ because: 'The page that shows the product refreshes it' }, (readFrom) =>
        fetchProduct(readFrom, {
          // Without the ERP's zeros in front.
          value: String(EAN11 || Number(MATNR)),
          type: EAN11 ? 'ean' : 'sku',
          store,
          params: LOOKUP_PARAMS,
        }),
      ),
    );
    if (!product || !isHere()) return; // `fetchProduct` has told the user of a failure
    // The event names this type even without an EAN.
    handleAnalytics('CONS_AUDIT', { type: 'ean', ean: EAN11 || undefined });
    push(PRODUCT_PAGE, { data: { product, dizezuvu, audited } });
  }
  return (
    <XPage>
      <XHeader
        title="Itens Coletados"
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, 'Auditoria de Preço')}
      >
        {isLoading ? (
          <XText color="dim">Buscando...</XText>
        ) : (
          <CountLine count={listAudited?.length} />
        )}
      </XHeader>
      <XBody isFull={hasFailed} skeleton={isLoading}>
        {hasFailed ? (
          <LoadFailed onRetry={fetchAudit} retriesOnceOnline />
        ) : (
          <VirtualList
            items={listAudited ?? []}
            keyOf={({ _id }) => _id}
            estimatedHeight={130}
            gap={16}
            renderRow={(item) => <AuditedRow item={item} open={() => open(item)} />}
          />
        )}
      </XBody>
      <XFloatButton
        label="Auditar produto"
        icon="plus-outline"
        onClick={() => push(SCAN_CHOICE_PAGE)}
      />
    </XPage>
  );
}

/** An unknown list counts as empty. */
const CountLine = ({ count = 0 }: { count?: number }) => (
  <XText>
    <b>{count ? `${count} ${count === 1 ? 'item' : 'itens'}` : 'Nenhum item'}</b>{' '}
    <XText color="dim">{count > 1 ? 'coletados' : 'coletado'}</XText>
  </XText>
);

function AuditedRow({ item, open }: { item: IAuditedItem; open(): void }) {
  const { EAN11, MATNR, MAKTX, URLIMAGEM } = item.product;
  const price = parseNumber(item.prices?.CURRENT);
  // `null` is no date, while `undefined` would be today.
  const date = dayjs(item.infos?.CREATE_AT ?? null);
  return (
    <ProductItem
      src={URLIMAGEM}
      productDescription={capitalize(MAKTX)}
      descriptionLineClamp={1}
      ean={EAN11}
      sku={parseNumber(MATNR)}
      price={price === undefined ? undefined : number2Currency(price)}
      date={date.isValid() ? date.format('DD/MM/YYYY') : undefined}
      states={taskTags(item)}
      rightArrow
      withDivider
      onClick={open}
    />
  );
}
