import { type MenuEntry, notify } from '@mobile/feature-kit';
import {
  GONDOLA,
  type HubFacts,
  isHubOffered,
  MOVEMENTS,
  PRODUCTS,
  RECEIPTS,
  type Tool,
} from '@mobile/tools-source';
import goodsMovement from '../assets/goods-movement.svg?url';
import materialConsult from '../assets/material-consult.svg?url';
import priceAudit from '../assets/price-audit.svg?url';
import productManagement from '../assets/product-management.svg?url';
import productReceipt from '../assets/product-receipt.svg?url';

function requireStore({ store }: HubFacts): boolean {
  if (!store) notify('warning', 'É preciso selecionar uma loja!');
  return store !== null;
}

type Entry = MenuEntry<HubFacts> & { picture: { src: string } };

/** A group is shown to users who can open at least one of its tools. */
const hasOpenTool = (tools: Tool[]) => (facts: HubFacts) => isHubOffered(tools, facts);

const HUBS: Entry[] = [
  {
    title: 'Consulta de produto',
    description: 'Você poderá ver todas as informações sobre um produto.',
    picture: { src: materialConsult },
    buildSwitch: 'material_consult',
    open: { path: '/menu/material-consult' },
  },
  {
    title: 'Gestão de produtos',
    description: 'Verifique os produtos e registre a data de validade.',
    picture: { src: productManagement },
    show: hasOpenTool(PRODUCTS),
    open: { path: '/menu/tools/product-management' },
  },
  {
    title: 'Movimentação de mercadorias',
    description: 'Produtos serão movidos devido a quebras ou solicitações internas.',
    picture: { src: goodsMovement },
    show: hasOpenTool(MOVEMENTS),
    open: { path: '/menu/tools/goods-movement' },
  },
  {
    title: 'Recepção de mercadoria',
    description: 'Gera o protocolo para o recebimento de faturas de fornecedores na loja.',
    picture: { src: productReceipt },
    show: hasOpenTool(RECEIPTS),
    open: { path: '/menu/tools/product-received' },
  },
  {
    title: 'Gestão de gôndola',
    description: 'Verificar se o preço de gôndola está de acordo com o preço do sistema.',
    picture: { src: priceAudit },
    show: hasOpenTool(GONDOLA),
    open: { path: '/menu/tools/gondola-management' },
  },
];

/** The entries of the home's tab "Ferramentas", most of which are groups of tools. */
export const TOOLS_MENU: Entry[] = HUBS.map((hub) => ({ ...hub, before: requireStore }));
