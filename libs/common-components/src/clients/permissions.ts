/**
 * The rights as the auth service writes them. It also says in which stores a right holds; when it can't be asked,
 * `offline-permissions.ts` does. This app asks for none that ends in `PORTAL`.
 */
export const PERMISSIONS = {
  MY_OPERATION: 'MinhaOperacao_CD', // the indicators of distribution centres
  // The service writes no-break spaces here.
  TASK_MANAGEMENT: 'Criação\u00a0de\u00a0tarefas',
  APPROVAL_MANAGEMENT: 'Central de aprovações',
  SUMMARY_GENERAL_TASK: 'Resumo Geral de Tarefas',
  SUMMARY_FLAG_TASK: 'Resumo Bandeira de Tarefas',
  SUMMARY_REGION_TASK: 'Resumo Regional de Tarefas',
  ONLINE_SALES_GENERAL: 'Visão Geral Flash',
  ONLINE_SALES_COMERCIAL_MANAGEMENT_VIEW: 'Visão Lid Comercial Flash',
  MATERIAL_COMERCIAL_CONSULT: 'Consulta Comercial de Mercadoria',
  GOOD_MOVEMENTS: 'Movimentação de Mercadoria',
  RECEIVING_PROTOCOL: 'Protocolo de Recebimento',
  RECEIVE_MERCHANDISE: 'Recebimento Fornecedor',
  VALIDITY_BRIGATE: 'Brigada de Validade',
  CHECK_NFE: 'Check NF-e',
  AUDIT_PRICE: 'Auditoria de Preço',
  ORDER_STORE: 'Pedido Loja',
  EXCHANGE_CURRENCY_OPERATOR: 'Troca de Moedas_Oper',
  EXCHANGE_CURRENCY_MANAGER: 'Troca de Moedas_Lid',
  EXCHANGE_CURRENCY_MANAGER_GENERAL: 'Troca de Moedas_GERAL',
  EXCHANGE_CURRENCY_CRUD_DISCOUNT: 'Troca de Moedas_CadastroDesconto',
  DONNATIONS: 'Doação_Brinde',
  MONITORING: 'Monitoramento',
  AUDIT_LCM: 'AlertaAuditoriaLCM',
  STOCK_ADJUST_APPROVE: 'AjusteEstoqueAprovacao',
  STOCK_ADJUST_CHECK: 'AjusteEstoqueConferente',
  STOCK_ADJUST_PREVENTION: 'AjusteEstoquePrevencao',
  STOCK_ADJUST_CREATE: 'AjusteEstoqueCriacao',
  // The inventory team's. Either is enough.
  STOCK_ADJUST_GI_TOMA: 'AjusteEstoqueToma',
  STOCK_ADJUST_GI_APROVA: 'AjusteEstoqueAprova',
  STOCK_ADJUST_MANAGEMENT: 'AjusteEstoqueGestao', // looks into all adjustments
  STOCK_ADJUST_GENERAL_MANAGEMENT: 'AjusteEstoqueGeralGestao',
  STOCK_ADJUST_GENERAL_CREATE: 'AjusteEstoqueGeralCriacao',
  STOCK_ADJUST_GENERAL_APPROVE: 'AjusteEstoqueGeralAprovacao',
  STOCK_ADJUST_GENERAL_CHECK: 'AjusteEstoqueGeralConferente',
  STOCK_ADJUST_GENERAL_PREVENTION: 'AjusteEstoqueGeralPrevencao',
  // Either of the two opens the minimum stocks.
  MINIMUM_STOCK_ADJUST: 'AjusteEstoqueMinimo',
  MINIMUM_STOCK_ADJUST_RESUPPLIER: 'AjusteEstoqueMinimoRessupridores',
  CUSTOMER_SERVICE_PORTAL_INPAAS: 'PortalAtendimentoCliente_Inpaas',
  TASK_MUH: 'AlertaMedHidrica',
  TASK_MUH_APPROVAL: 'MedHidricaAprova',
  TASK_MUH_MANAGEMENT: 'MedHidricaGestao',
  ALERT_COMPETITION_PRICE: 'AlertaPrecoConcorrencia',
  PRICE_CHANGE_REQUEST_GENERAL: 'AlteracaoPrecoComercial_GERAL',
  // Either of the next two lets one ask for another price.
  PRICE_CHANGE_REQUEST_CHECKER: 'AlteracaoPreco_APP',
  PRICE_CHANGE_REQUEST_MANAGEMENT: 'AlteracaoPrecoGerencial_APP',
  PRICE_CHANGE_REQUEST_REPORT: 'AlteracaoPrecoRelatorio_APP',
  PRICE_CHANGE_REQUEST_REPORT_PORTAL: 'AlteracaoPrecoRelatorio_PORTAL',
  PRICE_CHANGE_REQUEST_REPORT_PRICING_PORTAL: 'AlteracaoPrecoPricing_PORTAL',
  PRICE_CHANGE_REQUEST_REPORT_COMERCIAL_PORTAL: 'AlteracaoPrecoComercial_PORTAL',
  ASV_TASK: 'ASV_Tarefa',
  ASV_TASK_REPORT: 'ASV_Relatorio',
  ASV_TASK_REPORT_GENERAL: 'ASV_RelatorioGeral',
  CLEARANCE_PRODUCT_APP: 'LiquidacaoPreco_APP',
  CLEARANCE_PRODUCT_REPORT_PORTAL: 'LiquidacaoPrecoRelatorio_Portal',
  CLEARANCE_PRODUCT_PORTAL: 'LiquidacaoPreco_Portal',
  CHECKLIST_GENERIC: 'ChecklistGenerico',
  CHECKLIST_OPENCLOSE: 'ChecklistAberturaFechamento',
  CHECKLIST_GENERAL: 'ChecklistGeral',
  // The stock manager counts. The store manager and then the stock administrator (ADM) approve.
  TASK_AEA_STOCK_MANAGER: 'AjusteEstoqueAtacadoGestorEstoque',
  TASK_AEA_STORE_MANAGER: 'AjusteEstoqueAtacadoGerenteLoja',
  TASK_AEA_STOCK_ADM: 'AjusteEstoqueAtacadoGestorEstoqueADM',
  TASK_AEA_GENERAL: 'AjusteEstoqueAtacadoGeral',
} as const;

export type PermissionName = keyof typeof PERMISSIONS;
export type PermissionText = (typeof PERMISSIONS)[PermissionName];
