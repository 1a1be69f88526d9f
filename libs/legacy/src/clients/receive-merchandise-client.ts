import {
  defineClient,
  type HttpAnswer,
  HttpError,
  listOfRecords,
  NO_ANSWER,
  type ReadPermit,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import { isMobile } from '../components/utilities';

/** The gateway writes the same code as a number or as a text. */
export type Code = string | number | null;

/** An invoice that a truck brings. */
export interface IProtocolInvoice {
  /** The number of the truck's protocol; null or empty while the invoice has none. */
  id?: Code;
  cd_loja?: Code;
  nu_cnpjfornecedor?: Code;
  nu_notafiscal?: Code;
  nu_serie?: Code;
  /** "Validada" or "Validada c/Dev" before a truck's receiving begins, "Finalizada" at the end. */
  fl_status?: string;
  /** "X" once the goods of its truck are being taken in. */
  status_saida?: string;
  /** The driver's CPF, name and plate, if the protocol has them. */
  cpf?: Code;
  nm_motorista?: string | null;
  placa?: string | null;
}

/** An invoice as the list of one protocol has it: with other names for two members. */
export interface IListedInvoice
  extends Omit<IProtocolInvoice, 'nu_notafiscal' | 'nu_cnpjfornecedor'> {
  nu_notaFiscal?: Code;
  nu_fornecedor?: Code;
}

/** What the gateway is told when the goods of a truck begin to be taken in. */
export interface IStartOfReceiving {
  idProtocolo: string;
  /** "25/12/2024 14:30:00" */
  inicioRecebimento: string;
  /** With the area code. */
  celularMotorista: string;
  nuRntrc: string;
  idLogin: string;
  nomeTransportador: string;
  cnpjTransportador: string;
  nomeAcompanhante: string;
  cpfAcompanhante: string;
  nmMotorista: string;
  cpfMotorista: string;
  placa: string;
}

const gateway = {
  baseUrl: secrets.REACT_APP_RECEIVE_MERCHANDISE_API_ENDPOINT,
  auth: 'apiKey',
  apiKey: secrets.REACT_APP_RECEIVE_MERCHANDISE_API_KEY,
  timeoutSeconds: 30,
} as const;
/** For the app on phones: native calls don't need the gateway's leave, as those of a web page do. */
const nativeClient = defineClient({ ...gateway, via: 'native' });
/** For computers. In a phone's browser, `nativeClient` does the same as this one. */
const browserClient = defineClient({ ...gateway, via: 'bare' });

const NO_ANSWER_STATUSES = [408, NO_ANSWER];

/** The gateway may have done what it was asked for all the same. */
export function hasNoAnswer(failure: unknown): boolean {
  if (!(failure instanceof HttpError)) return false;
  const { response } = failure;
  return !response || NO_ANSWER_STATUSES.includes(response.status);
}

/** By its result alone, a method doesn't tell a missing answer from a refusal. */
type OnNoAnswer = () => void;

type Query = Record<string, unknown>;

/** Where nothing is found, the answer may be empty. */
const parseRows = (body: unknown) => listOfRecords(body || []);

const get = async (permit: ReadPermit, procedure: string, query: Query) =>
  (
    await (isMobile() ? nativeClient : browserClient).get(permit, `/${procedure}`, {
      query,
      parse: parseRows,
    })
  ).data;

/** The gateway takes all values in the query. From computers it wants a body nevertheless. */
const post = (permit: WritePermit, procedure: string, query: Query): Promise<HttpAnswer> =>
  isMobile()
    ? nativeClient.post(permit, `/${procedure}`, { query })
    : browserClient.post(permit, `/${procedure}`, { query, body: {} });

/**
 * The protocols under which trucks bring their invoices, at the older receiving gateway. A method raises when it fails,
 * unless its comment says what it gives then.
 */
export const ReceiveMerchandiseClient = {
  /** An unknown invoice gives an empty list. */
  getNfByKey(this: ReadPermit, key: string): Promise<IProtocolInvoice[]> {
    return get(this, 'Pc_nota_protocolo_recebimento_nudanfe', { nu_danfe: key });
  },

  /** By what is printed on the invoice. The CPF or CNPJ is the supplier's. */
  getNfByNumber(
    this: ReadPermit,
    numNF: Code,
    serie: Code,
    cpfOrCnpj: Code,
  ): Promise<IProtocolInvoice[]> {
    return get(this, 'Pc_nota_protocolo_recebimento', {
      nu_notafiscal: numNF,
      nuSerie: serie,
      nuCnpjFornecedor: cpfOrCnpj,
    });
  },

  getNfSameProtocol(this: ReadPermit, protocol: string): Promise<IListedInvoice[]> {
    return get(this, 'Pc_protocolo_caminhao_nota', { idProtocolo: protocol });
  },

  getStoreMurvanelById(this: ReadPermit, codLoja: string): Promise<{ nu_cnpjLoja: Code }[]> {
    return get(this, 'Pc_LojaPorCodigo', { cdLoja: codLoja });
  },

  /** The invoice has left its protocol only if the answer's status is 200. Gives "erro" after a failure. */
  async removeNfFromProtocol(
    this: WritePermit,
    nf: Code,
    serie: Code,
    cpfOrCnpj: Code,
    protocol: string,
    onNoAnswer?: OnNoAnswer,
  ): Promise<HttpAnswer | 'erro'> {
    try {
      return await post(this, 'Pd_removerNotaProtocoloCaminhao', {
        idProtocolo: protocol,
        nu_notafiscal: nf,
        nu_serie: serie,
        nu_fornecedor: cpfOrCnpj,
      });
    } catch (error) {
      if (hasNoAnswer(error)) onNoAnswer?.();
      // A success whose body can't be read is a success all the same.
      const answer = error instanceof HttpError ? error.response : undefined;
      return answer && answer.status < 300 ? answer : 'erro';
    }
  },

  /**
   * Gives the new protocol's number, or a text in which the gateway refuses: `parseCreation` tells them apart. After a
   * failure it gives "error" on phones, which is final. On computers it gives the error itself, and `generateProtocol`
   * repeats the call if that was a refusal.
   */
  async createProtocol(
    this: WritePermit,
    cpfMotorista: string,
    cnpjLoja: string,
    nomeMotorista: string,
    placaVeiculo: string,
    loginUsuario: string,
  ): Promise<unknown> {
    try {
      const { data } = await post(this, 'Pi_protocolo_caminhao', {
        cpf: cpfMotorista,
        cnpjLoja,
        nmMotorista: nomeMotorista,
        placaVeiculo,
        idLogin: loginUsuario,
      });
      return data;
    } catch (error) {
      return isMobile() ? 'error' : error;
    }
  },

  /** After a failure it gives something empty, or a text that says why. */
  async addNfToProtocol(
    this: WritePermit,
    protocol: string,
    cpfCnpjFornecedor: Code,
    notafiscal: Code,
    serie: Code,
    login: string,
    onNoAnswer?: OnNoAnswer,
  ): Promise<unknown> {
    try {
      const { data } = await post(this, 'Pi_add_nota_protocolo_caminhao', {
        idProtocolo: protocol,
        nu_fornecedor: cpfCnpjFornecedor,
        nu_notaFiscal: notafiscal,
        nu_serie: serie,
        id_login: login,
      });
      return data;
    } catch (error) {
      if (hasNoAnswer(error)) onNoAnswer?.();
      // The address holds personal data: only the message may be seen.
      console.error('error add: ', error instanceof Error ? error.message : '');
      return [];
    }
  },

  /** Tells the gateway that the goods are being taken in. It may refuse with a text: see `refusalIn`. */
  async updateStartDateReceiving(this: WritePermit, start: IStartOfReceiving): Promise<unknown> {
    // The gateway wants the month before the day.
    const inicioRecebimento = start.inicioRecebimento.replace(/^(..)\/(..)/, '$2/$1');
    const query = { ...start, inicioRecebimento };
    return (await post(this, 'Pa_altera_dados_inicio_recebimento', query)).data;
  },
};
