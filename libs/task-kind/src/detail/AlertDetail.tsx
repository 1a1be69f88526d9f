import { useGoBack } from '@mobile/feature-kit';
import {
  capitalize,
  HeaderProduct,
  type IStateTag,
  type ITask,
  number2Currency,
  origin2Desc,
  taskExpire,
} from '@mobile/ondra-br-common-components';
import { showDate } from '@mobile/platform';
import { XAlert, XBody, XBox, XPage } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { textTags } from '../lists/text-tags';
import { useIsSummary } from '../lists/use-area';
import type { DetailProps } from './detail-props';
import { type Fact, Facts } from './Facts';
import { type Figure, FigureCards } from './FigureCards';
import { amount, readNumber } from './product-facts';

interface AlertDetailProps<Task extends ITask> extends DetailProps<Task> {
  title: string;
  /** The header doesn't say whether the screen belongs to the task or to a summary. */
  withoutPlace?: boolean;
  /** Tags of the product. */
  tags?: IStateTag[];
  /** In place of price and stock. */
  figures?: Figure[];
  /** What the alert is about. */
  children?: ReactNode;
  /** After what is known of every task. */
  facts?: Fact[];
  /** The question with all that answers it. */
  question?: ReactNode;
}

/** One alert to read and, where it can be closed, to answer. */
export function AlertDetail<Task extends ITask>(props: AlertDetailProps<Task>) {
  const { store, selectTask: task, productLoading, finishTask } = props;
  const place = useIsSummary() ? 'Resumo' : 'Tarefa';
  return (
    <XPage>
      <HeaderProduct
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, props.title, ...(props.withoutPlace ? [] : [place]))}
        src={task?.product_img}
        ean={task?.ean}
        sku={task?.sku}
        curve={task?.curve || undefined}
        productDescription={capitalize(task?.product_name)}
        descriptionLineClamp={2}
        states={props.tags}
      >
        <FigureCards figures={props.figures ?? priceAndStock(props)} isLoading={productLoading} />
      </HeaderProduct>
      <XBody>
        <XBox gap="m">
          {task && taskExpire(task) && <XAlert type="error" title="A tarefa vence hoje." />}
          {props.children}
          {task && <Facts facts={[...factsOf(task), ...(props.facts ?? [])]} />}
          {finishTask && props.question}
        </XBox>
      </XBody>
    </XPage>
  );
}

function priceAndStock({ product, selectTask }: DetailProps): Figure[] {
  const stock = readNumber(product?.stockInventory);
  return [
    { label: 'Preço', value: number2Currency(readNumber(product?.priceCurrent)) },
    { label: 'Estoque', value: stock === undefined ? '-' : amount(stock, selectTask?.unit) },
  ];
}

const factsOf = ({ origin, created_at, current_price, stock, unit }: ITask): Fact[] => [
  { label: 'Origem da tarefa', value: origin2Desc(origin) ?? '' },
  {
    label: 'Data e hora de criação',
    value: `${showDate(created_at, 'DD/MM/YY HH:MM', -3)} hrs`,
  },
  { label: 'Preço de origem', value: number2Currency(current_price ?? undefined) },
  { label: 'Estoque de origem', value: stock == null ? '-' : amount(stock, unit) },
];
