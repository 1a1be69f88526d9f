import { createRandom } from '../../../server/random';
import { roundToCents } from '../../../server/round-to-cents';
import { amount, COLLEAGUES, COMPANIES, digits, moment, type Seed } from './seed';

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
const WITHOUT_FUNCTION = 'El usuario no posee la función necesaria para liberar el documento';

/** Documents of one category that wait for an approver. Some lack members, as the service's own records do. */
const seed =
  (category: string, first: number, goods: string[]): Seed =>
  ({ world, place }) =>
    COLLEAGUES.map((createdByName, i) => {
      const products = Array.from({ length: i === 1 ? 12 : 1 + (i % 3) }, (_, line) => {
        const part = createRandom(`${category} ${place} ${i} ${line}`);
        const quantity = part.int(1, 20);
        const productUnitValue = amount(part) / 10;
        return {
          productDescription: goods[(i + line) % goods.length],
          productTotalValue: Math.round(quantity * productUnitValue * 100) / 100,
          productUnitValue,
          productCurrency: 'BRL',
          quantity,
          store: line % 2 ? 'B034' : 'B031',
          ...(line % 2 === 0 && { lastApprover: 'Cláudio Bezerra', costObject: '31.204' }),
          ...(line % 3 !== 2 && { supplierId: digits(300_412 + line, 10) }),
          ...(line % 3 === 0 && { supplierDescription: COMPANIES[line % COMPANIES.length] }),
        };
      });
      const total = products.reduce((sum, { productTotalValue }) => sum + productTotalValue, 0);
      return {
        record: {
          category,
          orderId: String(first + place * 100 + i * 7),
          orderValue: roundToCents(total),
          ...(i !== 4 && { orderValueCurrency: 'BRL' }),
          createdAt: moment(world, i + 1),
          ...(i !== 3 && { clientDescription: 'Loja Tambaú' }),
          createdBy: `U${digits(4410 + i, 6)}`,
          ...(i % 2 === 0 && { createdByName }),
          orderProductsQuantity: products.length,
          // The service leaves out what it finds empty.
          ...(i !== 5 && { products }),
        },
        ...(category === 'purchaseMaintenance' &&
          i === 2 && { obstacle: { status: 403, body: { message: WITHOUT_FUNCTION } } }),
      };
    });

export const maintenance = seed('purchaseMaintenance', 71_004_100, SERVICES);
export const requisitions = seed('purchaseRequisition', 10_022_800, GOODS);
