import { type INFeLookup, ValidateNFeClient } from '@mobile/ondra-br-common-components';
import { NO_ANSWER } from '@mobile/platform';

/**
 * Whether the ERP has the exit that the user has asked for. Unknown after a lost answer: it takes no second exit, and
 * without the first there is no delivery to record.
 */
export type Exit = 'none' | 'unknown' | 'registered';

/** Who takes the goods along. */
export interface Receiver {
  name: string;
  /** CPF or CNPJ, digits only. */
  document: string;
}

async function findExit({ I_ACESS_KEY }: INFeLookup, login: string): Promise<Exit> {
  const { status, data } = await ValidateNFeClient.consultNFeByCode(I_ACESS_KEY, login);
  if (status >= 400 || !data?.ET_HEADER?.[0]) return 'unknown';
  return data.ET_CHECK_SAIDA?.length ? 'registered' : 'none';
}

async function letGo(nfe: INFeLookup, login: string): Promise<Exit> {
  const { status } = await ValidateNFeClient.validateNFe(nfe.ET_HEADER[0]?.DOCNUM ?? '', login);
  if (status < 400) return 'registered';
  if (status !== NO_ANSWER) return 'none';
  // The ERP may still be at it.
  return (await findExit(nfe, login)) === 'registered' ? 'registered' : 'unknown';
}

/** Lets the goods leave, once however often it is tried, and records who has taken them. */
export async function registerExit(
  nfe: INFeLookup,
  receiver: Receiver,
  login: string,
  earlier: Exit,
): Promise<{ exit: Exit; isRecorded: boolean }> {
  let exit = earlier === 'unknown' ? await findExit(nfe, login) : earlier;
  if (exit === 'none') exit = await letGo(nfe, login);
  const [header] = nfe.ET_HEADER;
  if (exit !== 'registered' || !header) return { exit, isRecorded: false };

  const { status } = await ValidateNFeClient.saveValidateNFe(
    {
      store: header.LOJA,
      accessKey: nfe.I_ACESS_KEY,
      numNF: header.NFENUM,
      series: header.SERIE,
      nfeClient: header.NOME_PARCEIRO,
      nfeDate: header.DT_DOCUMENTO,
      productsNfe: nfe.ET_ITENS,
    },
    { nameClient: receiver.name, cpfClient: receiver.document },
    login,
  );
  return { exit, isRecorded: status < 400 };
}
