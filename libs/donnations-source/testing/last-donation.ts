/** The last donation as the device remembers it, with choices that the sandbox and the form know. */
export const LAST_DONATION = {
  beneficiaryId: '0000410022',
  beneficiaryName: 'Lar São Vicente',
  cnpj: '39470630000165',
  cpfCnpj: '39470630000165', // as it was typed
  orderType: 'ZDOA',
  organizationId: '4002',
  cdChannel: '02',
};
