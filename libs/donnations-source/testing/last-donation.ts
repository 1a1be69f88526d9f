/** The last donation as the device remembers it. The next one begins with these choices. */
export const LAST_DONATION = {
  beneficiaryId: '0000410022',
  beneficiaryName: 'Lar São Vicente',
  cnpj: '39470630000165',
  cpfCnpj: '39470630000165',
  orderType: 'ZDOA',
  organizationId: '4002',
  cdChannel: '02',
};
