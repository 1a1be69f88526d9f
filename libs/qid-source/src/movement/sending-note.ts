/** Stands below the question before a movement is sent. @param isUnclear an earlier try has got no answer */
export const sendingNote = (isUnclear: boolean): string =>
  isUnclear
    ? 'O ERP pode ter registrado a movimentação: confira antes de enviar outra vez.'
    : 'A movimentação será enviada para o ERP';
