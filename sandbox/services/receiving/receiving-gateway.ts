import type { Service } from '../../server/service';
import { truckProtocols } from './truck-protocols';

/** An older way to the truck protocols, under names of its own. */
export const receivingGateway: Service = {
  base: '/svc/receiving/fi/br/v1/movimientos/ordenes/protocolocaminhao',
  apiKeySetting: 'REACT_APP_RECEIVE_MERCHANDISE_API_KEY',
  withApiKey: {
    'GET /Pc_nota_protocolo_recebimento_nudanfe': truckProtocols.getNfByKey,
    'GET /Pc_nota_protocolo_recebimento': truckProtocols.getNfByNumber,
    'GET /Pc_protocolo_caminhao_nota': truckProtocols.getNfSameProtocol,
    'GET /Pc_LojaPorCodigo': truckProtocols.getStoreMurvanelById,
    'POST /Pi_protocolo_caminhao': truckProtocols.createProtocol,
    'POST /Pi_add_nota_protocolo_caminhao': truckProtocols.addNfToProtocol,
    'POST /Pd_removerNotaProtocoloCaminhao': truckProtocols.removeNfFromProtocol,
    'POST /Pa_altera_dados_inicio_recebimento': truckProtocols.updateStartDateReceiving,
  },
};
