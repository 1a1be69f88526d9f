import { ItemCards } from '../detail/ItemCards';
import { currencyApproval as formatInCurrency, joinTexts } from '../rules/formats';
import type { Requisition, RequisitionProduct } from './requisition';

export function RequisitionProducts({ approval }: { approval: Requisition }) {
  const missing = 'Não informado';
  return (
    <ItemCards<RequisitionProduct>
      items={approval.products}
      factsOf={(it) => ({
        header: [it.productDescription],
        value: formatInCurrency(it.productTotalValue, it.productCurrency),
        rows: [
          { label: 'Último aprovador', value: it.lastApprover || missing },
          { label: 'Quantidade', value: it.quantity },
          {
            label: 'Valor unitário',
            value: formatInCurrency(it.productUnitValue, it.productCurrency),
          },
          { label: 'Loja', value: it.store },
          { label: 'CC/PEP', value: it.costObject || missing },
          {
            label: 'Fornecedor',
            value:
              it.supplierId && it.supplierDescription
                ? joinTexts(it.supplierId, it.supplierDescription)
                : missing,
          },
        ],
      })}
    />
  );
}
