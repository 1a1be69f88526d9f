import { stores } from '../../group/stores';
import { HttpError } from '../../server/responses';
import type { Routes, Service, ServiceRequest } from '../../server/service';
import { blindCounts } from './blind-counts';
import { type Delivery, underWay } from './deliveries';
import { itemsOf } from './invoice-items';
import { truckProtocols } from './truck-protocols';

/** Code and words of each reason to refuse goods. One that the ERP no longer uses has lost its words. */
const REASONS = [
  ['0001', 'Avaria no transporte'],
  ['0002', 'Produto vencido ou próximo do vencimento'],
  ['0004', 'Preço diferente do pedido'],
  ['0007', 'Quantidade diferente do pedido'],
  ['0009', 'Temperatura fora do padrão'],
  ['0012', 'Mercadoria não solicitada'],
  ['0015', 'Embalagem violada'],
  ['0020', ''],
];

/** The ERP's codes of the group's companies. */
const COMPANIES: Record<string, string> = { Dorsavine: 'BR05', Tessar: 'BR07' };

const SITUATIONS: Record<Delivery['state'], string> = {
  open: 'Aguardando Contagem',
  counted: 'Contagem Finalizada',
  refused: 'Recusada',
};

const isSame = (a: string, b: string) => Number(a) === Number(b);

const findInvoice = ({ world, body }: ServiceRequest, { purchaseNumber, invoiceNumber } = body) =>
  underWay(world).find(
    ({ order, number }) => isSame(order, purchaseNumber) && isSame(number, invoiceNumber),
  );

const bannerOf = ({ world }: ServiceRequest, { store }: Delivery) =>
  stores(world).get(store)?.flag_flag ?? '';

/** Gives an invoice with its items, or says why nobody can count it: the message then has the type "E". */
function consult(call: ServiceRequest) {
  const { centerCode, invoiceNumber, purchaseNumber } = call.body.params;
  const refuse = (number: string, text: string) => ({
    message: [{ type: 'E', number, text }],
    details: [],
    items: [],
  });
  const invoice = findInvoice(call, call.body.params);
  if (!invoice)
    return refuse('004', `NF ${invoiceNumber} não encontrada no pedido ${purchaseNumber}`);
  if (invoice.store !== centerCode) return refuse('012', `Pedido é da loja ${invoice.store}`);
  if (invoice.state === 'refused') return refuse('015', `NF ${invoiceNumber} foi recusada`);
  if (invoice.obstacle) return refuse(invoice.obstacle.number, invoice.obstacle.text);
  return {
    message: [{ type: 'S', number: '000', text: 'Dados lidos' }],
    details: [
      {
        purchaseNumber: invoice.order,
        invoiceNumber: invoice.number,
        invoiceSerie: invoice.series,
        invoiceSituation: SITUATIONS[invoice.state],
        companyCode: bannerOf(call, invoice),
        centerCode,
        supplierCnpj: invoice.supplier,
      },
    ],
    items: itemsOf(invoice),
  };
}

/** Ends the receipt of an invoice, or says why that can't be. */
function end(call: ServiceRequest, state: Delivery['state']): string | undefined {
  const invoice = findInvoice(call);
  if (!invoice || invoice.store !== call.body.centerCode) return 'Nota fiscal não encontrada';
  const company = COMPANIES[bannerOf(call, invoice)] ?? 'BR02';
  if (company !== call.body.companyCode) return `Nota fiscal é da empresa ${company}`;
  if (invoice.state !== 'open') return `Situação da nota fiscal: ${SITUATIONS[invoice.state]}`;
  invoice.state = state;
  return undefined;
}

function finish(call: ServiceRequest) {
  const objection = end(call, 'counted');
  if (objection) throw new HttpError(400, { message: objection });
  return { saved: true };
}

const protocolCalls = Object.fromEntries(
  Object.entries(truckProtocols).map(([name, answer]) => [`GET /v1/protocol/${name}`, answer]),
) as Routes;

/** Suppliers' invoices, counted in the stores against what was ordered. */
export const goodsReceipt: Service = {
  base: '/svc/receipt',
  apiKeySetting: 'REACT_APP_RECEIVE_MERCHANDISE_API_KEY',
  apiKeyAndBearer: {
    'POST /order/consult': consult,
    'GET /order/refusal/reason': () =>
      REASONS.map(([code, description]) => ({ code, description })),
    'POST /order/refusal': (call) => [
      { message: { text: end(call, 'refused') ?? 'Dados salvos.' } },
    ],
    'POST /order/finish': finish,
    ...blindCounts,
  },
  bearer: protocolCalls,
};
