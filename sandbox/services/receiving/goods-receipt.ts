import { stores } from '../../group/stores';
import { HttpError } from '../../server/responses';
import type { Routes, Service, ServiceRequest } from '../../server/service';
import { blindCounts } from './blind-counts';
import { currentDeliveries, type Delivery } from './deliveries';
import { createInvoiceItems } from './invoice-items';
import { truckProtocols } from './truck-protocols';

/** The ERP no longer uses the one without a description. */
const REFUSAL_REASONS = [
  ['0001', 'Avaria no transporte'],
  ['0002', 'Produto vencido ou próximo do vencimento'],
  ['0004', 'Preço diferente do pedido'],
  ['0007', 'Quantidade diferente do pedido'],
  ['0009', 'Temperatura fora do padrão'],
  ['0012', 'Mercadoria não solicitada'],
  ['0015', 'Embalagem violada'],
  ['0020', ''],
];

/** The ERP's codes for the company of each banner. */
const COMPANY_CODES: Record<string, string> = { Dorsavine: 'BR05', Tessar: 'BR07' };
const USUAL_COMPANY_CODE = 'BR02';

const SITUATIONS: Record<Delivery['state'], string> = {
  open: 'Aguardando Contagem',
  counted: 'Contagem Finalizada',
  refused: 'Recusada',
};

/** The ERP's types of messages. */
const ERROR = 'E';
const SUCCESS = 'S';

const isSameNumber = (a: string, b: string) => Number(a) === Number(b);

const findInvoice = ({ world, body }: ServiceRequest, { purchaseNumber, invoiceNumber } = body) =>
  currentDeliveries(world).find(
    ({ order, number }) =>
      isSameNumber(order, purchaseNumber) && isSameNumber(number, invoiceNumber),
  );

const getBannerName = ({ world }: ServiceRequest, { store }: Delivery) =>
  stores(world).get(store)?.flag_flag ?? '';

/** Gives an invoice with its items, or says why nobody can count it. */
function consult(request: ServiceRequest) {
  const { centerCode, invoiceNumber, purchaseNumber } = request.body.params;
  const refuse = (number: string, text: string) => ({
    message: [{ type: ERROR, number, text }],
    details: [],
    items: [],
  });
  const invoice = findInvoice(request, request.body.params);
  if (!invoice)
    return refuse('004', `NF ${invoiceNumber} não encontrada no pedido ${purchaseNumber}`);
  if (invoice.store !== centerCode) return refuse('012', `Pedido é da loja ${invoice.store}`);
  if (invoice.state === 'refused') return refuse('015', `NF ${invoiceNumber} foi recusada`);
  if (invoice.countingError)
    return refuse(invoice.countingError.number, invoice.countingError.text);
  return {
    message: [{ type: SUCCESS, number: '000', text: 'Dados lidos' }],
    details: [
      {
        purchaseNumber: invoice.order,
        invoiceNumber: invoice.number,
        invoiceSerie: invoice.series,
        invoiceSituation: SITUATIONS[invoice.state],
        // The banner's name. With the count the service wants the company's code, which the app looks up.
        companyCode: getBannerName(request, invoice),
        centerCode,
        supplierCnpj: invoice.supplier,
      },
    ],
    items: createInvoiceItems(invoice),
  };
}

/** @returns why the receipt of the invoice can't be ended; nothing if it was */
function endReceipt(request: ServiceRequest, state: Delivery['state']): string | undefined {
  const invoice = findInvoice(request);
  if (!invoice || invoice.store !== request.body.centerCode) return 'Nota fiscal não encontrada';
  const company = COMPANY_CODES[getBannerName(request, invoice)] ?? USUAL_COMPANY_CODE;
  if (company !== request.body.companyCode) return `Nota fiscal é da empresa ${company}`;
  if (invoice.state !== 'open') return `Situação da nota fiscal: ${SITUATIONS[invoice.state]}`;
  invoice.state = state;
  return undefined;
}

function finish(request: ServiceRequest) {
  const error = endReceipt(request, 'counted');
  if (error) throw new HttpError(400, { message: error });
  return { saved: true };
}

const protocolRoutes = Object.fromEntries(
  Object.entries(truckProtocols).map(([name, handler]) => [`GET /v1/protocol/${name}`, handler]),
) as Routes;

/** Suppliers' invoices, counted in the stores against what was ordered. The trucks' protocols have the same address. */
export const goodsReceipt: Service = {
  base: '/svc/receipt',
  apiKeySetting: 'REACT_APP_RECEIVE_MERCHANDISE_API_KEY',
  withApiKeyAndToken: {
    'POST /order/consult': consult,
    'GET /order/refusal/reason': () =>
      REFUSAL_REASONS.map(([code, description]) => ({ code, description })),
    // Only the text "Dados salvos." says that it has worked.
    'POST /order/refusal': (request) => [
      { message: { text: endReceipt(request, 'refused') ?? 'Dados salvos.' } },
    ],
    'POST /order/finish': finish,
    ...blindCounts, // made by staff who don't see how much should be there
  },
  withToken: protocolRoutes,
};
