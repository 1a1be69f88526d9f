import { type MenuEntry, type MenuFacts, notify } from '@mobile/feature-kit';
import type { Profile } from '@mobile/my-profile-source';
import {
  MODULES_STATUS,
  PERMISSIONS,
  type PermissionName,
} from '@mobile/ondra-br-common-components';
import goodsMovement from '../assets/goods-movement.svg?url';
import materialConsult from '../assets/material-consult.svg?url';
import priceAudit from '../assets/price-audit.svg?url';
import productManagement from '../assets/product-management.svg?url';
import productReceipt from '../assets/product-receipt.svg?url';

export type ToolsFacts = MenuFacts & Pick<Profile, 'store' | 'findUserProfile'>;

/** A right, and the switch of the tool that it opens. */
type Tool = [PermissionName, keyof typeof MODULES_STATUS];

const holdsAny = ({ hasPermByName }: ToolsFacts, tools: Tool[]) =>
  tools.some(([right, name]) => MODULES_STATUS[name] && hasPermByName(PERMISSIONS[right]));

const isSap = ({ store }: ToolsFacts) => store?.Loja.erp === 'sap';

/** Also those who work without a store: which ERP it runs is asked where the adjustment is made. */
const createsAdjustments = ({ store, findUserProfile }: ToolsFacts) =>
  MODULES_STATUS.ae && findUserProfile().create !== undefined && store?.Loja.erp !== 'consinco';

function needsStore({ store }: ToolsFacts): boolean {
  if (!store) notify('warning', 'É preciso selecionar uma loja!');
  return store !== null;
}

type Tools = MenuEntry<ToolsFacts> & { picture: { src: string } };

const HUBS: Tools[] = [
  {
    title: 'Consulta de produto',
    description: 'Você poderá ver todas as informações sobre um produto.',
    picture: { src: materialConsult },
    switch: 'material_consult',
    open: { path: '/menu/material-consult' },
  },
  {
    title: 'Gestão de produtos',
    description: 'Verifique os produtos e registre a data de validade.',
    picture: { src: productManagement },
    show: (facts) =>
      holdsAny(facts, [
        ['EXCHANGE_CURRENCY_OPERATOR', 'exchange_currency'],
        ['VALIDITY_BRIGATE', 'validity_brigate'],
        ['ORDER_STORE', 'order_store'],
        ['PRICE_CHANGE_REQUEST_CHECKER', 'sap'],
        ['PRICE_CHANGE_REQUEST_MANAGEMENT', 'sap'],
        ['ALERT_COMPETITION_PRICE', 'apc'],
      ]),
    open: { path: '/menu/tools/product-management' },
  },
  {
    title: 'Movimentação de mercadorias',
    description: 'Produtos serão movidos devido a quebras ou solicitações internas.',
    picture: { src: goodsMovement },
    show: (facts) =>
      createsAdjustments(facts) ||
      (isSap(facts) &&
        holdsAny(facts, [
          ['CHECK_NFE', 'check_nfe'],
          ['DONNATIONS', 'donnations'],
          ['GOOD_MOVEMENTS', 'qid'],
        ])),
    open: { path: '/menu/tools/goods-movement' },
  },
  {
    title: 'Recepção de mercadoria',
    description: 'Gera o protocolo para o recebimento de faturas de fornecedores na loja.',
    picture: { src: productReceipt },
    show: (facts) =>
      isSap(facts) &&
      holdsAny(facts, [
        ['RECEIVING_PROTOCOL', 'receiving_protocol'],
        ['RECEIVE_MERCHANDISE', 'receive_merchandise'],
      ]),
    open: { path: '/menu/tools/product-received' },
  },
  {
    title: 'Gestão de gôndola',
    description: 'Verificar se o preço de gôndola está de acordo com o preço do sistema.',
    picture: { src: priceAudit },
    show: (facts) =>
      isSap(facts) &&
      holdsAny(facts, [
        ['MINIMUM_STOCK_ADJUST_RESUPPLIER', 'aem'],
        ['MINIMUM_STOCK_ADJUST', 'aem'],
        ['AUDIT_PRICE', 'audit_price'],
      ]),
    open: { path: '/menu/tools/gondola-management' },
  },
];

export const TOOLS_MENU: Tools[] = HUBS.map((hub) => ({ ...hub, before: needsStore }));
