import { getProductsOfStore } from '../../group/products';
import { erpDay, erpTime, plusDays } from '../../server/dates';
import { HttpError } from '../../server/responses';
import type { Routes, ServiceRequest } from '../../server/service';
import { perWorld } from '../../server/world';

/** Access keys of two invoices: one whose goods may leave the store, one whose goods have left. */
export const invoiceKeys = {
  open: '25261208812345000190550010002204101123456786',
  gone: '25261208812345000190550010002204111123456783',
};

const invoices = perWorld((world) =>
  Object.entries(invoiceKeys).map(([state, key], i) => {
    const issued = plusDays(world.startedAt, -1 - i);
    const exit = { DATA_SAIDA: erpDay(issued), HORA_SAIDA: erpTime(issued) };
    return {
      ET_HEADER: [
        {
          DOCNUM: `00912${i}7741`,
          LOJA: 'B031',
          NFENUM: `22041${i}`,
          SERIE: '1',
          NOME_PARCEIRO: 'Hotel Cabo Branco',
          DT_DOCUMENTO: erpDay(issued),
        },
      ],
      ET_ITENS: getProductsOfStore('B031')
        .slice(12 + i * 3, 16 + i * 3)
        .map((it) => ({
          MAKTX: it.name,
          MENGE: '12.000',
          VALOR_TOTAL: (it.price * 12).toFixed(2),
        })),
      ET_CHECK_SAIDA:
        state === 'gone'
          ? [{ ...exit, NOME_USUARIO: 'Diego Nascimento', USUARIO_SAIDA: 'DNASCIMENTO' }]
          : [],
      I_ACESS_KEY: key,
    };
  }),
);

function registerExit({ world, user, body }: ServiceRequest) {
  const { DOCNUM, USUSAIDA } = body.params;
  const invoice = invoices(world).find(({ ET_HEADER }) => ET_HEADER[0]?.DOCNUM === DOCNUM);
  if (!invoice) throw new HttpError(404, { message: 'Documento não encontrado' });
  if (invoice.ET_CHECK_SAIDA.length) throw new HttpError(409, { message: 'Nota já teve saída' });
  const now = world.clock.now();
  invoice.ET_CHECK_SAIDA.push({
    DATA_SAIDA: erpDay(now),
    HORA_SAIDA: erpTime(now),
    NOME_USUARIO: user.name,
    USUARIO_SAIDA: USUSAIDA,
  });
  return { validated: true };
}

export const invoiceExits: Routes = {
  'POST /v1/validate-nfe/validation/findByCode': ({ world, body }) => {
    const { I_ACESS_KEY } = body.params;
    const unknown = { ET_HEADER: [], ET_ITENS: [], ET_CHECK_SAIDA: [], I_ACESS_KEY };
    return invoices(world).find((it) => it.I_ACESS_KEY === I_ACESS_KEY) ?? unknown;
  },
  'POST /v1/validate-nfe/validation/validateByCode': registerExit,
  // Records who has taken the goods.
  'POST /v1/validate-nfe/create': () => ({ saved: true }),
};
