import { getStoreProduct, hasProduct, updateStoreProduct } from '../../group/store-products';
import { stores } from '../../group/stores';
import type { Routes, ServiceRequest } from '../../server/service';
import { findProductByCode } from './codes';

const DESTINATIONS = ['QUEBRA', 'CONSUMO INTERNO', 'DOAÇÃO', 'TROCA'];

const DEPOSITS = [
  { DEPOSITO: '0001', DESC_DEPOSITO: 'Loja' },
  { DEPOSITO: '0002', DESC_DEPOSITO: 'Troca' },
];

/** By destination. "TROCA" needs none. */
const REASONS: Record<string, string[]> = {
  QUEBRA: ['Vencido', 'Avariado', 'Embalagem violada'],
  'CONSUMO INTERNO': ['Refeitório', 'Material de limpeza'],
  DOAÇÃO: ['Próximo do vencimento'],
};

/**
 * Takes goods out of a store's stock: all lines of the request, or none. The status is always 200: a text that begins
 * with "Erro" or "inválid" tells the app that the ERP has refused.
 */
function move({ world, body }: ServiceRequest) {
  const lines: Record<string, string>[] = body.params.IT_MAT_MOV;
  const moves = lines.map((line) => {
    // "X" is the ERP's word for yes.
    const isEan = line.IV_EAN === 'X';
    const code = line.IV_MATERIAL;
    const product = isEan ? findProductByCode(code) : findProductByCode(undefined, code);
    const store = stores(world).get(line.IV_WERKS ?? '');
    const quantity = Number(line.IV_QUANTIDADE);
    return store && hasProduct(store, product) && quantity > 0 && { store, product, quantity };
  });
  if (!moves.length || !moves.every(Boolean)) return { ES_MENSAGEM: { MENSAGEM: 'inválida' } };
  const blocked = moves.find((it) => it && it.product.trait === 'unmovable');
  if (blocked) {
    return {
      ES_MENSAGEM: {
        MENSAGEM: `Erro: material ${blocked.product.sku} bloqueado para movimentação`,
      },
    };
  }
  for (const it of moves) {
    if (!it) continue;
    const { stockInventory } = getStoreProduct(world, it.store, it.product);
    const left = Number(stockInventory) - it.quantity;
    const change = { stockInventory: it.product.unit === 'KG' ? left.toFixed(3) : String(left) };
    updateStoreProduct(world, it.store.id, it.product.sku, change);
  }
  return { ES_MENSAGEM: { MENSAGEM: 'Movimentação realizada com sucesso' } };
}

export const goodsMovements: Routes = {
  'POST /v1/goods-movements/destination': () => ({
    ET_DESTINOS: DESTINATIONS.map((DESTINO) => ({ DESTINO })),
    ET_DEPOSITOS: DEPOSITS,
  }),
  'POST /v1/goods-movements/reasons': ({ body }) => {
    const reasons = REASONS[body.params.IV_TIPO_MOV];
    if (!reasons) return {};
    return {
      IT_MOTIVOS: reasons.map((DESC_MOTIVO, i) => ({ ID_MOTIVO: `0${i + 1}`, DESC_MOTIVO })),
    };
  },
  'POST /v1/goods-movements/moved': move,
};
