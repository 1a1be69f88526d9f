import {
  defineClient,
  type IHttpResult,
  listOfRecords,
  path,
  type ReadPermit,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IProtocolInvoice } from './records';

const service = defineClient({
  baseUrl: secrets.REACT_APP_MERCHANDISE_RECEIPT_API,
  auth: 'bearer',
  via: 'shared',
});

type Query = Record<string, string>;

/** Calls that change something are GETs too: the service wants it so. */
const call = (permit: ReadPermit, operation: string, query: Query) =>
  service.get(permit, path`/v1/protocol/${operation}`, { query });

/** Called when no answer comes, or the service has broken down: it may know the invoice all the same. */
type OnFailure = () => void;

async function list(permit: ReadPermit, operation: string, query: Query, onFailure?: OnFailure) {
  const { status, data } = await call(permit, operation, query);
  if (status >= 500) onFailure?.();
  return status < 400 ? data : [];
}

/** Empty when the service answers with anything else. */
const invoices = async (
  permit: ReadPermit,
  operation: string,
  query: Query,
  onFailure?: OnFailure,
): Promise<IProtocolInvoice[]> =>
  listOfRecords(await list(permit, operation, query, onFailure)) ?? [];

async function resultOrErro(
  permit: ReadPermit,
  operation: string,
  query: Query,
): Promise<IHttpResult | 'erro'> {
  const result = await call(permit, operation, query);
  return result.status < 400 ? result : 'erro';
}

/** "25/12/2024 10:30" becomes "12/25/2024 10:30". */
const monthFirst = (date: string) => `${date.slice(3, 5)}/${date.slice(0, 2)}${date.slice(5)}`;

/**
 * The protocol of a truck and the invoices that it brings. This app only looks invoices up here. All other calls are for
 * modules that are built elsewhere, which rely on what each gives after a failure: an empty list, "erro" or nothing.
 */
export default {
  getNfByKey(this: ReadPermit, key: string, onFailure?: OnFailure) {
    return invoices(this, 'getNfByKey', { nu_danfe: key }, onFailure);
  },

  getNfByNumber(
    this: ReadPermit,
    numNF: string,
    serie: string,
    cpfOrCnpj: string,
    onFailure?: OnFailure,
  ) {
    const query = { nu_notafiscal: numNF, nuSerie: serie, nuCnpjFornecedor: cpfOrCnpj };
    return invoices(this, 'getNfByNumber', query, onFailure);
  },

  getNfSameProtocol(this: ReadPermit, protocol: string) {
    return invoices(this, 'getNfSameProtocol', { idProtocolo: protocol });
  },

  removeNfFromProtocol(
    this: WritePermit,
    nf: string,
    serie: string,
    cpfOrCnpj: string,
    protocol: string,
  ) {
    return resultOrErro(this, 'removeNfFromProtocol', {
      idProtocolo: protocol,
      nu_notafiscal: nf,
      nu_serie: serie,
      nu_fornecedor: cpfOrCnpj,
    });
  },

  getStoreMurvanelById(this: ReadPermit, codLoja: string) {
    return list(this, 'getStoreMurvanelById', { cdLoja: codLoja });
  },

  createProtocol(
    this: WritePermit,
    cpfMotorista: string,
    cnpjLoja: string,
    nomeMotorista: string,
    placaVeiculo: string,
    loginUsuario: string,
  ) {
    return resultOrErro(this, 'createProtocol', {
      cpf: cpfMotorista,
      cnpjLoja,
      nmMotorista: nomeMotorista,
      placaVeiculo,
      idLogin: loginUsuario,
    });
  },

  addNfToProtocol(
    this: WritePermit,
    protocol: string,
    cpfCnpjFornecedor: string,
    notafiscal: string,
    serie: string,
    login: string,
  ) {
    return list(this, 'addNfToProtocol', {
      idProtocolo: protocol,
      nu_fornecedor: cpfCnpjFornecedor,
      nu_notaFiscal: notafiscal,
      nu_serie: serie,
      id_login: login,
    });
  },

  /** `inicioRecebimento` is "DD/MM/YYYY HH:mm". Gives nothing when it failed. */
  async updateStartDateReceiving(
    this: WritePermit,
    idProtocolo: string,
    inicioRecebimento: string,
    celularMotorista: string,
    nuRntrc: string,
    idLogin: string,
    nomeTransportador: string,
    cnpjTransportador: string,
    nomeAcompanhante: string,
    cpfAcompanhante: string,
    nmMotorista: string,
    cpfMotorista: string,
    placa: string,
  ) {
    const { status, data } = await call(this, 'updateStartDateReceiving', {
      idProtocolo,
      inicioRecebimento: monthFirst(inicioRecebimento),
      celularMotorista,
      nuRntrc,
      idLogin,
      nomeTransportador,
      cnpjTransportador,
      nomeAcompanhante,
      cpfAcompanhante,
      nmMotorista,
      cpfMotorista,
      placa,
    });
    return status < 400 ? data : undefined;
  },
};
