import { textHash } from '../../server/random';
import { HttpError } from '../../server/responses';
import type { Routes, Service, ServiceRequest } from '../../server/service';
import { type ApprovalKind, decideApproval, findApprovals } from './approvals';
import { listAttachments, readAttachment } from './attachments';

/** Remarks on a purchase order; each order has the first few of them. */
const NOTES = [
  'Pedido de reposição do trimestre',
  'Preço negociado com o fornecedor em reunião',
  'Entrega em duas etapas',
  'Conferir lacre na chegada',
  'Frete por conta do fornecedor',
  'Bonificação de 2% em mercadoria',
  'Substitui o pedido anterior, que foi cancelado',
];

/** With a decision, the app sends back the whole record that it is about. */
const isSameRecord = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** The calls that every kind of documents has, under its own part of the address. */
const createRoutes = (segment: string, kind = segment as ApprovalKind): Routes => ({
  [`GET /v1/:country/${segment}/list/approvals/:login`]: ({ world, params }: ServiceRequest) =>
    findApprovals(world, params.login ?? '', kind).map(({ record }) => record),
  [`POST /v1/:country/${segment}/action/:action`]: ({ world, body }: ServiceRequest) => {
    // A yes and a no alike.
    decideApproval(world, body.userAd, kind, (record) => isSameRecord(record, body.approval));
    return { message: 'OK' };
  },
  [`GET /v1/:country/${segment}/get/file/:file`]: ({ params }: ServiceRequest) => {
    const content = readAttachment(params.file ?? '');
    if (!content) throw new HttpError(404);
    return content;
  },
});

/** Some kinds name the document by several members, and not by its number alone. */
const listFilesByKey = ({ body }: ServiceRequest) => listAttachments(Object.values(body).join());

/** The ERP's documents that somebody has to approve. Retail orders and wholesale sales are with the gateway. */
export const approvalServices: Service[] = [
  {
    base: '/svc/fico',
    apiKeySetting: 'APPROVAL_API_KEY',
    withApiKey: {
      ...createRoutes('accountability'),
      ...createRoutes('fb60'),
      ...createRoutes('paymentProposal'),
      ...createRoutes('purchaseOrder'),
      ...createRoutes('purchaseRequisition'),
      'POST /v1/:country/accountability/list/files': listFilesByKey,
      'POST /v1/:country/fb60/list/files': listFilesByKey,
      'GET /v1/:country/purchaseRequisition/list/files/:order': ({ params }) =>
        listAttachments(params.order ?? ''),
      'GET /v1/:country/purchaseOrder/list/approvals/detail/:order': ({ params }) =>
        NOTES.slice(0, Math.abs(textHash(params.order ?? '')) % (NOTES.length + 1)),
    },
  },
  {
    base: '/svc/ssc',
    apiKeySetting: 'APPROVAL_API_KEY',
    withApiKey: createRoutes('ssc', 'purchaseMaintenance'),
  },
];
