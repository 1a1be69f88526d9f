import { useGoBack } from '@mobile/feature-kit';
import {
  capitalize,
  HeaderProduct,
  type IStateTag,
  type ITask,
  number2Currency,
  taskExpire,
} from '@mobile/ondra-br-common-components';
import { formatQuantity, parseNumber } from '@mobile/platform';
import { XAlert, XBody, XBox, XPage } from '@team_tovi/kelpa';
import type { ComponentProps, ReactNode } from 'react';
import { textTags } from '../lists/text-tags';
import { useIsSummary } from '../lists/use-area-name';
import styles from './AlertDetail.module.css';
import { type CommonFacts, commonFacts } from './common-facts';
import type { DetailProps } from './detail-props';
import { type Fact, Facts } from './Facts';
import { type Figure, FigureCards } from './FigureCards';
import { ProductFailed } from './ProductFailed';

interface AlertDetailProps<Task extends ITask> extends DetailProps<Task> {
  title: string;
  /** The header has no tag that says where the screen belongs: to a task, or to the summary. */
  hidesAreaTag?: boolean;
  /** The text of that tag outside of the summary; "Tarefa" if missing. */
  areaTag?: string;
  hidesStoreTag?: boolean;
  /** More about the product in the header. `curve` replaces the task's own. */
  details?: Pick<
    ComponentProps<typeof HeaderProduct>,
    'store' | 'stock' | 'unit' | 'weightVariable' | 'curve'
  >;
  /** Tags of the product. */
  tags?: IStateTag[];
  /** Shown above the figures. */
  notice?: ReactNode;
  /** Shown in place of price and stock. */
  figures?: Figure[];
  /** Replaces the notice that the task is due today; `null` shows none. */
  dueNotice?: ReactNode;
  /** What the alert is about. */
  children?: ReactNode;
  /** More facts, below those of every task. A function puts all facts together itself, in its own order. */
  facts?: Fact[] | ((common: CommonFacts) => Fact[]);
  /** Shown below the facts, even if the alert can only be read. */
  more?: ReactNode;
  /** The question with all that answers it. */
  question?: ReactNode;
}

/** The screen of one alert, without its question if it can't be closed here. */
export function AlertDetail<Task extends ITask>(props: AlertDetailProps<Task>) {
  const { store, selectTask: task, product, productLoading, loadProduct, finishTask } = props;
  const area = useIsSummary() ? 'Resumo' : (props.areaTag ?? 'Tarefa');
  const {
    dueNotice = task && taskExpire(task) && <XAlert type="error" title="A tarefa vence hoje." />,
  } = props;
  return (
    <XPage className={styles.root}>
      <HeaderProduct
        onBack={useGoBack()}
        tags={textTags(
          ...(props.hidesStoreTag ? [] : [store?.Loja.id]),
          props.title,
          ...(props.hidesAreaTag ? [] : [area]),
        )}
        src={task?.product_img}
        ean={task?.ean}
        sku={task?.sku}
        curve={task?.curve || undefined}
        productDescription={capitalize(task?.product_name)}
        descriptionLineClamp={2}
        states={props.tags}
        {...props.details}
      >
        {props.notice}
        <FigureCards
          figures={props.figures ?? priceAndStock(props)}
          isLoading={productLoading}
          failure={
            loadProduct && !product && !productLoading && <ProductFailed onRetry={loadProduct} />
          }
        />
      </HeaderProduct>
      <XBody>
        <XBox gap="m">
          {dueNotice}
          {props.children}
          {task && <Facts facts={factsOf(task, props.facts)} />}
          {props.more}
          {finishTask && props.question}
        </XBox>
      </XBody>
    </XPage>
  );
}

function priceAndStock({ product, selectTask: task }: DetailProps): Figure[] {
  const counted = { weightVariable: product?.weightVariable, unit: task?.unit };
  return [
    { label: 'Preço', value: number2Currency(parseNumber(product?.priceCurrent)) },
    { label: 'Estoque', value: formatQuantity(product?.stockInventory, counted) },
  ];
}

function factsOf(task: ITask, facts: AlertDetailProps<ITask>['facts'] = []): Fact[] {
  const common = commonFacts(task);
  return facts instanceof Function ? facts(common) : [...Object.values(common), ...facts];
}
