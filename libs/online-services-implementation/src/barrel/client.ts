export { salesStorage as OnlineSalesClient } from '@mobile/sales-module';
export { MaterialConsultClient } from '../api/material-consult-client';
