import { findProductBySku } from '../../group/products';
import { hasProduct } from '../../group/store-products';
import { stores } from '../../group/stores';
import type { ServiceRequest } from '../../server/service';
import { parseTaskDates } from './queries';
import { broadcastTask, tasks } from './tasks';

/** The labels that printers can print, with names as the ERP writes them. */
const LABEL_MODELS = [
  { ZLAY_COD: '01', ZLAY_DESC: '01-PREÇO NORMAL-60X30' },
  { ZLAY_COD: '02', ZLAY_DESC: '02-A PARTIR DE|75X30-75X30' },
  { ZLAY_COD: '03', ZLAY_DESC: '03-PREÇO DE|POR-75X30' },
];

/**
 * Queues labels to be printed. Their tasks leave the lists at once. They leave the queue by
 * `Colleague.finishPrintJob`, which a test or the simulated activity calls.
 */
export function printLabels({ world, body, afterResponse }: ServiceRequest) {
  for (const job of body.tasks) {
    const before = tasks(world).find(job);
    const updated_at = world.clock.now();
    const task = tasks(world).save({ ...parseTaskDates(job), state: 'PROCESSING', updated_at });
    afterResponse(() => broadcastTask(world, task, before));
  }
  return { success: true };
}

/** The mobile printers of a store; the manager's other store has none. */
export function listPrinters({ params }: ServiceRequest) {
  const store = params.store;
  const names = store === 'B034' ? [] : store === 'B031' ? ['01', '02'] : ['01'];
  return {
    IT_IMPRESSORAS: names.map((name) => ({ ZIMPRESSORA: `ZEBRA-${store}-${name}` })),
    IT_ETIQUETA_MODELO: names.length ? LABEL_MODELS : [],
  };
}

/** The ERP answers with 200 even when it refuses. */
export function printOnMobilePrinter({ world, body }: ServiceRequest) {
  const { I_LOJA, I_MERCADORIA, I_QTDE_ETIQUETA } = body.params;
  const store = stores(world).get(I_LOJA);
  const isKnown = !!store && hasProduct(store, findProductBySku(I_MERCADORIA));
  const FELD1 = isKnown
    ? `${I_QTDE_ETIQUETA} etiqueta(s) enviada(s) para impressão`
    : 'Material não encontrado para impressão!';
  return { IT_RETORNO: [{ ZRETORNO: { FELD1 } }] };
}
