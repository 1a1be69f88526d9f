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
import { FigureCards, textTags } from '@mobile/task-kind';
import { XAlert, XBody, XBox, XCollapseCard, XImagePreview, XPage, XText } from '@team_tovi/kelpa';
import { rulesOf } from '../motives/motives';
import type { IPriceChange } from '../price-change';
import { motiveLabel, statusTags } from '../request-tags';

interface SAPDetailProps {
  store?: { Loja: Pick<IStore, 'id'> } | null;
  selectTask?: IPriceChange;
}

/** The page of a request, with the central team's answer. */
export default function SAPComponentDetail({ store, selectTask: task }: SAPDetailProps) {
  const goBack = useGoBack();
  const proof = useStoredPhoto(task);
  if (!task) return <XPage />;
  const { request, current_price } = task;
  const proposed = number2Currency(request?.proposed_price ?? undefined);
  return (
    <XPage>
      <HeaderProduct
        onBack={goBack}
        tags={textTags(store?.Loja.id)}
        src={task.product_img}
        ean={task.ean}
        sku={task.sku}
        productDescription={task.product_name}
        descriptionLineClamp={2}
        states={statusTags(task)}
      >
        <FigureCards
          figures={[
            { label: 'Preço Atual', value: number2Currency(current_price ?? undefined) },
            { label: 'Preço sugerido', value: proposed },
          ]}
        />
        {request?.price_validity ? (
          <FigureCards
            figures={[{ label: 'Validade do preço', value: `${request.price_validity}hrs` }]}
          />
        ) : null}
      </HeaderProduct>
      <XBody>
        <XBox gap="m">
          <XCollapseCard title="Histórico" defaultOpen>
            <XBox gap="m">
              <Answer task={task} />
              <LabelledValue label="Solicitante">
                {shortPersonName(task.user_name)} - {formatRequestTime(task.created_at, 'minute')}
              </LabelledValue>
              <LabelledValue label="Cargo">{task.user_role}</LabelledValue>
              <XAlert type="info" title={`Motivo de solicitação: ${motiveLabel(task)}`}>
                {task.comments && <div>{task.comments}</div>}
                <div>
                  {rulesOf(request?.motive_type)?.correctsWrongPrice
                    ? 'Preço correto: '
                    : 'Preço sugerido: '}
                  {proposed}
                </div>
              </XAlert>
            </XBox>
          </XCollapseCard>
          {proof && (
            <>
              <XText weight="bold">Imagem anexada como prova</XText>
              <XImagePreview src={proof} default={DefaultProductImage} rounded="s" border="solid" />
            </>
          )}
        </XBox>
      </XBody>
    </XPage>
  );
}

const ANSWERS = {
  JUSTIFIED_COMPLETED: { type: 'success', title: 'Solicitação Aprovada' },
  SENDED_TO_ERP: { type: 'success', title: 'Solicitação Aprovada' },
  REJECTED: { type: 'error', title: 'Motivo de rejeição' },
} as const;

/** The central team's answer, once there is one. */
function Answer({ task }: { task: IPriceChange }) {
  const answer = ANSWERS[task.internal_status as keyof typeof ANSWERS];
  if (!answer) return null;
  return (
    <>
      <LabelledValue label="Aprovador">
        {shortPersonName(task.user_closed)} - {formatRequestTime(task.date_closed, 'minute')}
      </LabelledValue>
      <XAlert {...answer} icon={false}>
        {task.response?.comment}
      </XAlert>
    </>
  );
}
