import { createCnpj, createCpf } from '../../group/document-numbers';
import { type Store, stores } from '../../group/stores';
import { createRandom } from '../../server/random';
import { HttpError } from '../../server/responses';
import type { ServiceRequest } from '../../server/service';
import { perWorld } from '../../server/world';
import { currentDeliveries, type Delivery, protocolNumbers } from './deliveries';

/** A truck at the gate, with the invoices that it brings under one number. */
interface Truck {
  store: string;
  cpf: string;
  driver: string;
  plate: string;
  /** Its goods are being taken in. */
  isStarted: boolean;
}

const createTruck = (driver: string, plate: string, isStarted: boolean): Truck => ({
  store: 'B031',
  cpf: createCpf(createRandom(driver)),
  driver,
  plate,
  isStarted,
});

const trucks = perWorld(
  () =>
    new Map([
      [protocolNumbers.waiting, createTruck('Gilson Tavares', 'QFA4J21', false)],
      [protocolNumbers.started, createTruck('Edvaldo Pontes', 'OFX3180', true)],
    ]),
);

const keepDigits = (text: unknown) => String(text).replace(/\D/g, '');

const createStoreCnpj = ({ id }: Store) => createCnpj(createRandom(`store ${id}`));

function formatInvoice({ world }: ServiceRequest, delivery: Delivery) {
  const truck = trucks(world).get(delivery.protocol ?? 0);
  return {
    id: delivery.protocol ?? null,
    cd_loja: delivery.store,
    nu_cnpjfornecedor: delivery.supplier,
    nu_notafiscal: delivery.number,
    nu_serie: delivery.series,
    // Until the count is done, `validationText` says how the invoice itself was checked.
    fl_status: delivery.state === 'counted' ? 'Finalizada' : delivery.validationText,
    // Despite its name, "X" says that the receiving has begun.
    status_saida: truck?.isStarted ? 'X' : '',
    cpf: truck?.cpf ?? null,
    nm_motorista: truck?.driver ?? null,
    placa: truck?.plate ?? null,
  };
}

/** Some calls write the supplier's number with points, or the invoice's numbers with zeros in front. */
const findInvoice = ({ world }: ServiceRequest, supplier: string, number: string, series: string) =>
  currentDeliveries(world).find(
    (it) =>
      it.supplier === keepDigits(supplier) &&
      Number(it.number) === Number(number) &&
      Number(it.series) === Number(series),
  );

const toList = (request: ServiceRequest, found?: Delivery) =>
  found ? [formatInvoice(request, found)] : [];

/** What can be done with protocols. Two services offer it, and both take all of it from the query. */
export const truckProtocols = {
  getNfByKey: (request: ServiceRequest) =>
    toList(
      request,
      currentDeliveries(request.world).find(({ key }) => key === request.query.nu_danfe),
    ),

  getNfByNumber(request: ServiceRequest) {
    const { nuCnpjFornecedor, nu_notafiscal, nuSerie } = request.query;
    return toList(request, findInvoice(request, nuCnpjFornecedor, nu_notafiscal, nuSerie));
  },

  getNfSameProtocol: (request: ServiceRequest) =>
    currentDeliveries(request.world)
      .filter(({ protocol }) => protocol === Number(request.query.idProtocolo))
      .map((delivery) => {
        const { nu_notafiscal, nu_cnpjfornecedor, ...members } = formatInvoice(request, delivery);
        return { ...members, nu_notaFiscal: nu_notafiscal, nu_fornecedor: nu_cnpjfornecedor };
      }),

  /** An invoice without a protocol is taken as removed already. */
  removeNfFromProtocol(request: ServiceRequest) {
    const { idProtocolo, nu_fornecedor, nu_notafiscal, nu_serie } = request.query;
    const invoice = findInvoice(request, nu_fornecedor, nu_notafiscal, nu_serie);
    if (!invoice || (invoice.protocol && invoice.protocol !== Number(idProtocolo))) {
      throw new HttpError(404, { message: 'Nota fiscal não está no protocolo' });
    }
    invoice.protocol = undefined;
    return { removed: true };
  },

  getStoreMurvanelById({ world, query }: ServiceRequest) {
    const store = stores(world).get(query.cdLoja);
    return store ? [{ nu_cnpjLoja: createStoreCnpj(store) }] : [];
  },

  /** Gives the number, or says in a text what is wrong. */
  createProtocol({ world, query }: ServiceRequest) {
    const store = [...stores(world).values()].find((it) => createStoreCnpj(it) === query.cnpjLoja);
    if (!store) return 'Erro: loja não encontrada';
    // The numbers in between are those of other stores' protocols.
    const number = Math.max(...trucks(world).keys()) + 7;
    trucks(world).set(number, {
      store: store.id,
      cpf: query.cpf,
      driver: query.nmMotorista,
      plate: query.placaVeiculo,
      isStarted: false,
    });
    return number;
  },

  /** An empty list says that this was refused. */
  addNfToProtocol(request: ServiceRequest) {
    const { idProtocolo, nu_fornecedor, nu_notaFiscal, nu_serie } = request.query;
    const protocol = Number(idProtocolo);
    const invoice = findInvoice(request, nu_fornecedor, nu_notaFiscal, nu_serie);
    const isElsewhere = invoice?.protocol && invoice.protocol !== protocol;
    if (!invoice || isElsewhere) return [];
    if (trucks(request.world).get(protocol)?.store !== invoice.store) return [];
    invoice.protocol = protocol;
    return toList(request, invoice);
  },

  updateStartDateReceiving({ world, query }: ServiceRequest) {
    const truck = trucks(world).get(Number(query.idProtocolo));
    if (!truck) throw new HttpError(404, { message: 'Protocolo não encontrado' });
    // The app writes the date with the month before the day, as `Date.parse` reads it.
    if (Number.isNaN(Date.parse(query.inicioRecebimento))) {
      throw new HttpError(400, { message: 'Data de início inválida' });
    }
    Object.assign(truck, {
      isStarted: true,
      cpf: query.cpfMotorista,
      driver: query.nmMotorista,
      plate: query.placa,
    });
    return { started: true };
  },
};
