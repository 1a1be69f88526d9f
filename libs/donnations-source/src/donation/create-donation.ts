import type {
  IDonnation,
  IDonnationProduct,
  IDonnationType,
  IProduct,
} from '@mobile/ondra-br-common-components';

/** A new donation, with the choices of the last one sent from this device, but not its products. */
export function createDonation(
  last: Partial<IDonnation> | null,
  types: IDonnationType[],
  store: string,
  userAD = '',
): IDonnation {
  return {
    beneficiaryId: last?.beneficiaryId ?? '',
    cnpj: last?.cnpj ?? '',
    cpf: last?.cpf ?? '',
    // The last one may be a colleague's, whose kind of order this user may not create.
    orderType: types.find(({ id }) => id === last?.orderType)?.id ?? '',
    store,
    userAD,
    products: [],
    cpfCnpj: last?.cpfCnpj ?? '', // as typed; once the beneficiary is found, `cpf` or `cnpj` has it, too
    beneficiaryName: last?.beneficiaryName,
    organizationId: last?.organizationId, // one of `ORGANIZATIONS`
    cdChannel: last?.cdChannel, // the code of the distribution channel
  };
}

/** A scanned product as a line of the donation, still without a quantity. What it lacks goes out as 0 or empty. */
export const createProductLine = (product: IProduct): IDonnationProduct => ({
  price_current: product.priceCurrent ?? '0',
  sku: product.sku ?? 0,
  unit_measurement: product.basicUnit ?? '',
  imageUrl: product.imageUrl ?? '',
  productDescription: product.longName ?? '',
  weightVariable: product.weightVariable,
});

/** Whether all is chosen that a donation needs before its products. */
export const isReadyForProducts = (donation: IDonnation): boolean =>
  [
    donation.beneficiaryId,
    donation.cdChannel,
    donation.orderType,
    donation.store,
    donation.userAD,
    donation.organizationId,
  ].every(Boolean);
