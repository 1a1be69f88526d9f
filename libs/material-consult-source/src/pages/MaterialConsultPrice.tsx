import { MaterialBasicInfo } from '../components/MaterialBasicInfo';
import { ConsultedProduct } from './ConsultedProduct';

/** The consult of prices, for everybody. */
export const MaterialConsultPrice = () => (
  <ConsultedProduct
    title="Consulta Preço Venda"
    isManager={false}
    taskButtons={{ originPage: 'CP', showAE: true, showAPC: true }}
  >
    <MaterialBasicInfo />
  </ConsultedProduct>
);
