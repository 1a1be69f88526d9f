import type { IProduct } from '@mobile/ondra-br-common-components';
import { parseDay } from '@mobile/platform';
import {
  AlertDetail,
  type DetailProps,
  type Fact,
  lastReceipt,
  productTags,
  ReservedSpace,
  receiptLine,
  receiptText,
  receivedAmount,
  restockReason,
  ShelfQuestion,
} from '@mobile/task-kind';
import { XAlert, XGroupCheckBox } from '@team_tovi/kelpa';
import { useState } from 'react';
import { daysWithoutSale } from '../days-without-sale';
import { alsoAskedFor, type FollowUpCode, followUpOptions } from '../follow-ups';
import { motivesFor } from '../motives';
import { stockTags } from '../stock-tags';
import type { IWithoutSale } from '../without-sale';
import styles from './ASVComponentDetail.module.css';

/**
 * A product that nobody buys: is it on its shelf, and what is to be done about it? A "no" has to wait until the product
 * is loaded, because the reason for restocking depends on its stock.
 */
export default function ASVComponentDetail(props: DetailProps<IWithoutSale>) {
  const { store, selectTask: task, product, productLoading, finishTask } = props;
  const [asked, setAsked] = useState<FollowUpCode[]>([]);
  // While the product loads, `ReservedSpace` keeps the place of these check boxes empty. So the question below doesn't move.
  const followUps = (
    <XGroupCheckBox
      className={styles.followUps}
      label="Solicitar"
      options={followUpOptions(store?.Loja)}
      value={asked}
      onChange={setAsked}
    />
  );
  return (
    <AlertDetail
      {...props}
      title="Alerta de Mercadoria sem Venda"
      tags={product && productTags(product, stockTags(product.stockInventory))}
      facts={task && receiptFacts(task, product, productLoading)}
      question={
        <>
          {product && followUps}
          {productLoading && <ReservedSpace>{followUps}</ReservedSpace>}
          <ShelfQuestion
            isWaiting={(isThere) => !isThere && productLoading === true}
            task={task}
            label="O produto se encontra na gôndola ?"
            onYes={{
              title: 'Você sabe por que o produto está perdendo vendas ?',
              motives: motivesFor(task?.origin),
              // The user may also write another reason.
              allowsOwnText: true,
            }}
            onNo={{
              text: `Ao confirmar será criado um alerta para reabastecer a gôndola${alsoAskedFor(asked)}`,
              closesAtOnce: true,
            }}
            noNotice={
              <XAlert
                type="info"
                title={`Será solicitado o reabastecimento da gôndola${alsoAskedFor(asked)}`}
              />
            }
            closeTask={
              task &&
              finishTask &&
              ((isThere, motive) =>
                finishTask((product) => ({
                  ...task,
                  ...(motive ?? { reason: restockReason(task, product) }),
                  ...(!isThere && { create_rg_task: true }),
                  product_was_gondola: isThere,
                  create_ae_task: asked.includes('ae'),
                  create_sap_task: asked.includes('sap'),
                  create_ee_task: asked.includes('ee'),
                })))
            }
          />
        </>
      }
    >
      {task && <XAlert type="info">Mercadoria há {daysWithoutSale(task)} dias sem venda</XAlert>}
    </AlertDetail>
  );
}

/** When goods last came in, and how many. If the date can't be read, both lines are left out. */
function receiptFacts(task: IWithoutSale, product?: IProduct, isReserved?: boolean): Fact[] {
  const hasReceipt = parseDay(product?.invoiceEntryDate) !== undefined;
  // The alert knows a date, too. It is shown if the product has none.
  const date =
    (hasReceipt && product && lastReceipt(product)) || task.last_product_replacement_date;
  const text = date ? receiptText(date) : 'Não informada';
  if (!text) return [];
  return [
    receiptLine(text, isReserved),
    { label: 'Qtd de última recepção', value: receivedAmount(product), isReserved },
  ];
}
