import { createRandom } from '../../../server/random';
import { roundToCents } from '../../../server/round-to-cents';
import {
  type ApprovalSeed,
  COLLEAGUES,
  COMPANIES,
  formatPastTime,
  padNumber,
  randomAmount,
} from './seed';

const SERVICES = [
  'Troca do compressor da câmara fria 2',
  'Revisão do gerador',
  'Lâmpadas tubulares de LED 18W',
  'Reparo da porta automática da entrada',
  'Limpeza das coifas da padaria',
];

const GOODS = [
  'Bobina térmica 80mm x 40m, caixa com 30',
  'Etiqueta de gôndola amarela, rolo',
  'Uniforme de açougue, tamanho M',
  'Coletor de dados com leitor 2D',
  'Palete de madeira reformado',
];

/** The service refuses one document with these words, in its own language. */
const MISSING_ROLE = 'El usuario no posee la función necesaria para liberar el documento';

/** Documents of one category that wait for an approver. Some lack members, as the service's own records do. */
const createSeed =
  (category: string, first: number, goods: string[]): ApprovalSeed =>
  ({ world, approverIndex }) =>
    COLLEAGUES.map((createdByName, i) => {
      const products = Array.from({ length: i === 1 ? 12 : 1 + (i % 3) }, (_, line) => {
        const random = createRandom(`${category} ${approverIndex} ${i} ${line}`);
        const quantity = random.int(1, 20);
        const productUnitValue = randomAmount(random) / 10;
        return {
          productDescription: goods[(i + line) % goods.length],
          productTotalValue: roundToCents(quantity * productUnitValue),
          productUnitValue,
          productCurrency: 'BRL',
          quantity,
          store: line % 2 ? 'B034' : 'B031',
          ...(line % 2 === 0 && { lastApprover: 'Cláudio Bezerra', costObject: '31.204' }),
          ...(line % 3 !== 2 && { supplierId: padNumber(300_412 + line, 10) }),
          ...(line % 3 === 0 && { supplierDescription: COMPANIES[line % COMPANIES.length] }),
        };
      });
      const total = products.reduce((sum, { productTotalValue }) => sum + productTotalValue, 0);
      return {
        record: {
          category,
          orderId: String(first + approverIndex * 100 + i * 7),
          orderValue: roundToCents(total),
          ...(i !== 4 && { orderValueCurrency: 'BRL' }),
          createdAt: formatPastTime(world, i + 1),
          ...(i !== 3 && { clientDescription: 'Loja Tambaú' }),
          createdBy: `U${padNumber(4410 + i, 6)}`,
          ...(i % 2 === 0 && { createdByName }),
          orderProductsQuantity: products.length,
          ...(i !== 5 && { products }),
        },
        ...(category === 'purchaseMaintenance' &&
          i === 2 && { refusal: { status: 403, body: { message: MISSING_ROLE } } }),
      };
    });

export const maintenance = createSeed('purchaseMaintenance', 71_004_100, SERVICES);
export const requisitions = createSeed('purchaseRequisition', 10_022_800, GOODS);
