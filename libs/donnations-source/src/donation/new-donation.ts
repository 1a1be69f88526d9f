import type {
  IDonnation,
  IDonnationProduct,
  IDonnationType,
  IProduct,
} from '@mobile/ondra-br-common-components';

/** Begins as the last one that was sent from this device, but for its products. */
export function newDonation(
  last: Partial<IDonnation> | null,
  types: IDonnationType[],
  store: string,
  userAD = '',
): IDonnation {
  return {
    beneficiaryId: last?.beneficiaryId ?? '',
    cnpj: last?.cnpj ?? '',
    cpf: last?.cpf ?? '',
    // A colleague may have sent it, who may create other orders.
    orderType: types.find(({ id }) => id === last?.orderType)?.id ?? '',
    store,
    userAD,
    products: [],
    cpfCnpj: last?.cpfCnpj ?? '',
    beneficiaryName: last?.beneficiaryName,
    organizationId: last?.organizationId,
    cdChannel: last?.cdChannel,
  };
}

export const donatedProduct = (product: IProduct): IDonnationProduct => ({
  price_current: product.priceCurrent ?? '0',
  sku: product.sku ?? 0,
  unit_measurement: product.basicUnit ?? '',
  imageUrl: product.imageUrl ?? '',
  productDescription: product.longName ?? '',
  weightVariable: product.weightVariable,
});

/** All that a donation needs before its products. */
export const isDefined = (donation: IDonnation): boolean =>
  [
    donation.beneficiaryId,
    donation.cdChannel,
    donation.orderType,
    donation.store,
    donation.userAD,
    donation.organizationId,
  ].every(Boolean);
