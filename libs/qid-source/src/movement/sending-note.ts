import { MAY_BE_THERE } from '@mobile/goods-movement';

/** Stands below the question before a movement is sent. @param isUnclear an earlier try has got no answer */
export const sendingNote = (isUnclear: boolean): string =>
  isUnclear ? MAY_BE_THERE : 'A movimentação será enviada para o ERP';
