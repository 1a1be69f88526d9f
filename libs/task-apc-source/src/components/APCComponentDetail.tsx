import {
  formatRequestTime,
  LabelledValue,
  shortPersonName,
  useGoBack,
  useStoredPhoto,
} from '@mobile/feature-kit';
import {
  DefaultProductImage,
  HeaderProduct,
  type IStore,
  number2Currency,
} from '@mobile/ondra-br-common-components';
import { formatQuantity } from '@mobile/platform';
import { FigureCards } from '@mobile/task-kind';
import { XAlert, XBody, XBox, XImagePreview, XPage, XText } from '@team_tovi/kelpa';
import type { ICompetitorPrice } from '../competitor-price';
import { requestTags } from '../request-tags';

interface APCDetailProps {
  store?: { Loja: Pick<IStore, 'id'> } | null;
  selectTask?: ICompetitorPrice;
}

/** The page of a request, with the answer of the central team. */
export default function APCComponentDetail({ store, selectTask: task }: APCDetailProps) {
  const goBack = useGoBack();
  const proof = useStoredPhoto(task);
  if (!task) return <XPage />;
  const isOpen = task.state === 'PENDING';
  const { current_price, stock } = task;
  return (
    <XPage>
      <HeaderProduct
        onBack={goBack}
        tags={[
          isOpen
            ? { text: 'Pendente', type: 'state', state: 'info' }
            : { text: 'Finalizado', type: 'state', state: 'success' },
        ]}
        src={task.product_img}
        ean={task.ean}
        sku={task.sku}
        productDescription={task.product_name}
        descriptionLineClamp={2}
        states={[{ text: store?.Loja.id ?? '' }, ...requestTags(task)]}
      >
        <FigureCards
          figures={[
            { label: 'Preço', value: current_price ? number2Currency(current_price) : '-' },
            { label: 'Estoque', value: formatQuantity(stock, task) },
          ]}
        />
      </HeaderProduct>
      <XBody>
        <XBox gap="m">
          <LabelledValue label="Solicitante">
            {shortPersonName(task.user_name)} - {formatRequestTime(task.created_at, 'second')}
          </LabelledValue>
          <XAlert type="info" icon={false}>
            <div>Concorrente: {task.competitor_description}</div>
            <div>Preço da concorrência: {number2Currency(task.price_competitor ?? undefined)}</div>
            {task.comments && <b>{task.comments}</b>}
          </XAlert>
          {!isOpen && (
            <>
              <LabelledValue label="Revisado por">
                Comercial e Pricing Murvanel - {formatRequestTime(task.date_closed, 'second')}
              </LabelledValue>
              {task.response_to_store && (
                <XAlert type="info" icon={false}>
                  <b>{task.response_to_store}</b>
                </XAlert>
              )}
            </>
          )}
          <XText weight="bold">Imagem anexada como prova</XText>
          <XImagePreview src={proof} default={DefaultProductImage} rounded="s" border="solid" />
        </XBox>
      </XBody>
    </XPage>
  );
}
