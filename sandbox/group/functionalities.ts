type Scope =
  | 'anywhere'
  | 'directed banner'
  | 'managed region'
  | 'default store'
  | 'default or managed store'
  | 'default banner'
  | 'any scope'
  | 'managed store';

/** What people may be allowed to do: the text that stands for it in tokens and answers, and where it holds. */
export const functionalities = {
  MY_OPERATION: ['MinhaOperacao_CD', 'anywhere'],
  TASK_MANAGEMENT: ['Criação\u00a0de\u00a0tarefas', 'anywhere'],
  APPROVAL_MANAGEMENT: ['Central de aprovações', 'anywhere'],
  SUMMARY_GENERAL_TASK: ['Resumo Geral de Tarefas', 'anywhere'],
  SUMMARY_FLAG_TASK: ['Resumo Bandeira de Tarefas', 'directed banner'],
  SUMMARY_REGION_TASK: ['Resumo Regional de Tarefas', 'managed region'],
  ONLINE_SALES_GENERAL: ['Visão Geral Flash', 'anywhere'],
  ONLINE_SALES_COMERCIAL_MANAGEMENT_VIEW: ['Visão Lid Comercial Flash', 'directed banner'],
  MATERIAL_COMERCIAL_CONSULT: ['Consulta Comercial de Mercadoria', 'anywhere'],
  GOOD_MOVEMENTS: ['Movimentação de Mercadoria', 'anywhere'],
  RECEIVING_PROTOCOL: ['Protocolo de Recebimento', 'anywhere'],
  RECEIVE_MERCHANDISE: ['Recebimento Fornecedor', 'anywhere'],
  VALIDITY_BRIGATE: ['Brigada de Validade', 'anywhere'],
  CHECK_NFE: ['Check NF-e', 'anywhere'],
  AUDIT_PRICE: ['Auditoria de Preço', 'anywhere'],
  ORDER_STORE: ['Pedido Loja', 'anywhere'],
  EXCHANGE_CURRENCY_OPERATOR: ['Troca de Moedas_Oper', 'default store'],
  EXCHANGE_CURRENCY_MANAGER: ['Troca de Moedas_Lid', 'default store'],
  EXCHANGE_CURRENCY_MANAGER_GENERAL: ['Troca de Moedas_GERAL', 'anywhere'],
  EXCHANGE_CURRENCY_CRUD_DISCOUNT: ['Troca de Moedas_CadastroDesconto', 'anywhere'],
  DONNATIONS: ['Doação_Brinde', 'anywhere'],
  MONITORING: ['Monitoramento', 'anywhere'],
  AUDIT_LCM: ['AlertaAuditoriaLCM', 'anywhere'],
  STOCK_ADJUST_APPROVE: ['AjusteEstoqueAprovacao', 'default or managed store'],
  STOCK_ADJUST_CHECK: ['AjusteEstoqueConferente', 'default store'],
  STOCK_ADJUST_PREVENTION: ['AjusteEstoquePrevencao', 'anywhere'],
  STOCK_ADJUST_CREATE: ['AjusteEstoqueCriacao', 'default or managed store'],
  STOCK_ADJUST_GI_TOMA: ['AjusteEstoqueToma', 'anywhere'],
  STOCK_ADJUST_GI_APROVA: ['AjusteEstoqueAprova', 'anywhere'],
  STOCK_ADJUST_MANAGEMENT: ['AjusteEstoqueGestao', 'any scope'],
  STOCK_ADJUST_GENERAL_MANAGEMENT: ['AjusteEstoqueGeralGestao', 'anywhere'],
  STOCK_ADJUST_GENERAL_CREATE: ['AjusteEstoqueGeralCriacao', 'anywhere'],
  STOCK_ADJUST_GENERAL_APPROVE: ['AjusteEstoqueGeralAprovacao', 'anywhere'],
  STOCK_ADJUST_GENERAL_CHECK: ['AjusteEstoqueGeralConferente', 'anywhere'],
  STOCK_ADJUST_GENERAL_PREVENTION: ['AjusteEstoqueGeralPrevencao', 'anywhere'],
  MINIMUM_STOCK_ADJUST: ['AjusteEstoqueMinimo', 'default store'],
  MINIMUM_STOCK_ADJUST_RESUPPLIER: ['AjusteEstoqueMinimoRessupridores', 'directed banner'],
  CUSTOMER_SERVICE_PORTAL_INPAAS: ['PortalAtendimentoCliente_Inpaas', 'anywhere'],
  TASK_MUH: ['AlertaMedHidrica', 'anywhere'],
  TASK_MUH_APPROVAL: ['MedHidricaAprova', 'default store'],
  TASK_MUH_MANAGEMENT: ['MedHidricaGestao', 'default store'],
  ALERT_COMPETITION_PRICE: ['AlertaPrecoConcorrencia', 'anywhere'],
  PRICE_CHANGE_REQUEST_GENERAL: ['AlteracaoPrecoComercial_GERAL', 'anywhere'],
  PRICE_CHANGE_REQUEST_CHECKER: ['AlteracaoPreco_APP', 'default store'],
  PRICE_CHANGE_REQUEST_MANAGEMENT: ['AlteracaoPrecoGerencial_APP', 'default store'],
  PRICE_CHANGE_REQUEST_REPORT: ['AlteracaoPrecoRelatorio_APP', 'default store'],
  PRICE_CHANGE_REQUEST_REPORT_PORTAL: ['AlteracaoPrecoRelatorio_PORTAL', 'anywhere'],
  PRICE_CHANGE_REQUEST_REPORT_PRICING_PORTAL: ['AlteracaoPrecoPricing_PORTAL', 'anywhere'],
  PRICE_CHANGE_REQUEST_REPORT_COMERCIAL_PORTAL: ['AlteracaoPrecoComercial_PORTAL', 'anywhere'],
  ASV_TASK: ['ASV_Tarefa', 'default store'],
  ASV_TASK_REPORT: ['ASV_Relatorio', 'anywhere'],
  ASV_TASK_REPORT_GENERAL: ['ASV_RelatorioGeral', 'anywhere'],
  CLEARANCE_PRODUCT_APP: ['LiquidacaoPreco_APP', 'default store'],
  CLEARANCE_PRODUCT_REPORT_PORTAL: ['LiquidacaoPrecoRelatorio_Portal', 'anywhere'],
  CLEARANCE_PRODUCT_PORTAL: ['LiquidacaoPreco_Portal', 'anywhere'],
  CHECKLIST_GENERIC: ['ChecklistGenerico', 'default banner'],
  CHECKLIST_OPENCLOSE: ['ChecklistAberturaFechamento', 'default store'],
  CHECKLIST_GENERAL: ['ChecklistGeral', 'anywhere'],
  TASK_AEA_STOCK_MANAGER: ['AjusteEstoqueAtacadoGestorEstoque', 'anywhere'],
  TASK_AEA_STORE_MANAGER: ['AjusteEstoqueAtacadoGerenteLoja', 'managed store'],
  TASK_AEA_STOCK_ADM: ['AjusteEstoqueAtacadoGestorEstoqueADM', 'anywhere'],
  TASK_AEA_GENERAL: ['AjusteEstoqueAtacadoGeral', 'anywhere'],
} as const satisfies Record<string, readonly [text: string, scope: Scope]>;

export type Functionality = keyof typeof functionalities;
export type { Scope };
