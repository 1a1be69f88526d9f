import { createApprovalKind, type Requisition, requisitionSettings } from '@mobile/approval-kind';
import { path } from '@mobile/platform';
import { purchaseRequisitionSource } from './purchase-requisition';

export default createApprovalKind<Requisition>({
  ...requisitionSettings,
  path: '/approval/purchaseRequisition',
  title: 'Requisição de Compra',
  source: purchaseRequisitionSource,
  decisions: {
    approve: {
      question: 'Deseja aprovar esta requisição de compra?',
      success: 'Requisição de compra aprovada com sucesso',
    },
    reject: {
      question: 'Deseja rejeitar esta requisição de compra?',
      success: 'Requisição de compra rejeitada com sucesso',
    },
  },
  failureText: 'Erro ao executar a ação para a requisição de compra',
  detail: {
    ...requisitionSettings.detail,
    getFiles({ orderId }) {
      return purchaseRequisitionSource.service.get(this, path`/list/files/${orderId}`);
    },
  },
});
