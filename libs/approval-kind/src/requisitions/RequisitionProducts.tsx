import { ItemCards } from '../detail/ItemCards';
import type { Localize } from '../kind/approval-kind-settings';
import { currencyApproval, joinTexts } from '../rules/formats';
import type { Requisition, RequisitionProduct } from './requisition';

interface RequisitionProductsProps {
  approval: Requisition;
  localize: Localize;
}

/** What is to be bought, a card a product. */
export function RequisitionProducts({ approval, localize }: RequisitionProductsProps) {
  const missing = localize('LABEL_NOT_INFORM');
  return (
    <ItemCards<RequisitionProduct>
      items={approval.products}
      factsOf={(it) => ({
        header: [it.productDescription],
        value: currencyApproval(it.productTotalValue, it.productCurrency),
        rows: [
          { label: localize('LABEL_LAST_APPROVER'), value: it.lastApprover || missing },
          { label: localize('LABEL_QUANTITY'), value: it.quantity },
          {
            label: localize('LABEL_UNIT_VALUE'),
            value: currencyApproval(it.productUnitValue, it.productCurrency),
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
