import { createLocalize } from '../texts/localize';

export const localize = createLocalize({
  br: {
    MENU_TITLE_SHORT: 'Requisição',
    LABEL_LAST_APPROVER: 'Último aprovador',
    LABEL_SUPPLY: 'Fornecedor',
    LABEL_CCPEP: 'CC/PEP',
  },
  en: {
    MENU_TITLE_SHORT: 'Requisition',
    LABEL_LAST_APPROVER: 'Last approver',
    LABEL_SUPPLY: 'Supplier',
    LABEL_CCPEP: 'Cost centre/WBS',
  },
  es: {
    MENU_TITLE_SHORT: 'Solicitud',
    LABEL_LAST_APPROVER: 'Último aprobador',
    LABEL_SUPPLY: 'Proveedor',
    LABEL_CCPEP: 'CC/PEP',
  },
});
