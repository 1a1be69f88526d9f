/** What the device remembers: the next donation begins with it. */
export const LAST_DONATION = {
  beneficiaryId: '0000410022',
  beneficiaryName: 'Lar São Vicente',
  cnpj: '39470630000165',
  cpfCnpj: '39470630000165',
  orderType: 'ZDOA',
  organizationId: '4002',
  cdChannel: '02',
};
