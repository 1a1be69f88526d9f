import type { IProduct } from '@mobile/ondra-br-common-components';
import { parseDay } from '@mobile/platform';
import {
  AlertDetail,
  type DetailProps,
  type Fact,
  lastReceiptDate,
  longReceiptText,
  productTags,
  ReservedSpace,
  receiptLine,
  receivedAmount,
  restockReason,
  ShelfQuestion,
} from '@mobile/task-kind';
import { XAlert, XGroupCheckBox } from '@team_tovi/kelpa';
import { useState } from 'react';
import { countDaysWithoutSale } from '../days-without-sale';
import { type FollowUpCode, getFollowUpOptions, getFollowUpsText } from '../follow-ups';
import { getMotives } from '../motives';
import { getStockTags } from '../stock-tags';
import type { IWithoutSale } from '../without-sale';
import styles from './ASVComponentDetail.module.css';

/** A product that nobody buys: is it on its shelf, and what is to be done? */
export default function ASVComponentDetail(props: DetailProps<IWithoutSale>) {
  const { store, selectTask: task, product, productLoading, finishTask } = props;
  const [selectedFollowUps, setSelectedFollowUps] = useState<FollowUpCode[]>([]);
  // While the product loads, `ReservedSpace` keeps their place, so that the question below doesn't move.
  const followUps = (
    <XGroupCheckBox
      className={styles.followUps}
      label="Solicitar"
      options={getFollowUpOptions(store?.Loja)}
      value={selectedFollowUps}
      onChange={setSelectedFollowUps}
    />
  );
  return (
    <AlertDetail
      {...props}
      title="Alerta de Mercadoria sem Venda"
      tags={product && productTags(product, getStockTags(product.stockInventory))}
      facts={task && getReceiptFacts(task, product, productLoading)}
      question={
        <>
          {product && followUps}
          {productLoading && <ReservedSpace>{followUps}</ReservedSpace>}
          <ShelfQuestion
            task={task}
            label="O produto se encontra na gôndola ?"
            onYes={{
              title: 'Você sabe por que o produto está perdendo vendas ?',
              motives: getMotives(task?.origin),
              allowsOwnText: true,
            }}
            onNo={{
              text: `Ao confirmar será criado um alerta para reabastecer a gôndola${getFollowUpsText(selectedFollowUps)}`,
              // Once the alert is closed, another dialog may lead to the form for a new price.
              closesDialogAtOnce: true,
            }}
            noticeForNo={
              <XAlert
                type="info"
                title={`Será solicitado o reabastecimento da gôndola${getFollowUpsText(selectedFollowUps)}`}
              />
            }
            closeTask={
              task &&
              finishTask &&
              ((isThere, reasonFields) =>
                // `product` may be old by now.
                finishTask((currentProduct) => ({
                  ...task,
                  ...(reasonFields ?? { reason: restockReason(task, currentProduct) }),
                  ...(!isThere && { create_rg_task: true }),
                  product_was_gondola: isThere,
                  create_ae_task: selectedFollowUps.includes('ae'),
                  create_sap_task: selectedFollowUps.includes('sap'),
                  create_ee_task: selectedFollowUps.includes('ee'),
                })))
            }
          />
        </>
      }
    >
      {task && (
        <XAlert type="info">Mercadoria há {countDaysWithoutSale(task)} dias sem venda</XAlert>
      )}
    </AlertDetail>
  );
}

/** When goods last came in, and how many. Both lines are left out if the date can't be read. */
function getReceiptFacts(
  task: IWithoutSale,
  product?: IProduct,
  isProductLoading?: boolean,
): Fact[] {
  // `lastReceiptDate` gives an invalid date for an unreadable text. Then the alert's own date counts.
  const hasReceipt = parseDay(product?.invoiceEntryDate) !== undefined;
  const date =
    (hasReceipt && product && lastReceiptDate(product)) || task.last_product_replacement_date;
  const text = date ? longReceiptText(date) : 'Não informada';
  if (!text) return [];
  return [
    receiptLine(text, isProductLoading),
    {
      label: 'Qtd de última recepção',
      value: receivedAmount(product),
      isReserved: isProductLoading,
    },
  ];
}
