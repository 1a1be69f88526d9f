import { MaterialBasicInfo } from '../components/MaterialBasicInfo';
import { ConsultedProduct } from './ConsultedProduct';

export const MaterialConsultPrice = () => (
  <ConsultedProduct
    title="Consulta Preço Venda"
    isManager={false}
    tasks={{ originPage: 'CP', showAE: true, showAPC: true }}
  >
    <MaterialBasicInfo />
  </ConsultedProduct>
);
