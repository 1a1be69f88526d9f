import { ItemCards } from '../detail/ItemCards';
import { currencyApproval as formatInCurrency, joinTexts } from '../rules/formats';
import { localize } from './localize';
import type { Requisition, RequisitionProduct } from './requisition';

export function RequisitionProducts({ approval }: { approval: Requisition }) {
  const missing = localize('LABEL_NOT_INFORM');
  return (
    <ItemCards<RequisitionProduct>
      items={approval.products}
      factsOf={(it) => ({
        header: [it.productDescription],
        value: formatInCurrency(it.productTotalValue, it.productCurrency),
        rows: [
          { label: localize('LABEL_LAST_APPROVER'), value: it.lastApprover || missing },
          { label: localize('LABEL_QUANTITY'), value: it.quantity },
          {
            label: localize('LABEL_UNIT_VALUE'),
            value: formatInCurrency(it.productUnitValue, it.productCurrency),
          },
          { label: localize('LABEL_STORE'), value: it.store },
          { label: localize('LABEL_CCPEP'), value: it.costObject || missing },
          {
            label: localize('LABEL_SUPPLY'),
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
