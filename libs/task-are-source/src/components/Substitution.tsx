import { type IStore, ProductItem } from '@mobile/ondra-br-common-components';
import { ProductFailed } from '@mobile/task-kind';
import { XAlert, XCard } from '@team_tovi/kelpa';
import type { IRupture } from '../rupture';
import styles from './Substitution.module.css';
import { useSubstitute } from './use-substitute';

interface SubstitutionProps {
  task: IRupture;
  store?: Partial<IStore>;
}

/** The product that the customer got in place of the ordered one. */
export function Substitution({ task, store }: SubstitutionProps) {
  const { product, isLoading, refetch } = useSubstitute(task, store);
  return (
    <>
      <XAlert type="warning" title="Substituição de itens">
        O item comprado foi substituido por:
      </XAlert>
      {/* Not every alert tells which product it was. */}
      {task.substitute_product_ean && (
        <XCard className={styles.product}>
          {product || isLoading ? (
            <ProductItem
              src={product?.imageUrl}
              ean={product?.ean}
              sku={product?.sku}
              productDescription={product?.longName}
              descriptionLineClamp={2}
              stock={product?.stockInventory}
              unit={product?.basicUnit}
              skeleton={isLoading}
            />
          ) : (
            <ProductFailed onRetry={refetch} />
          )}
        </XCard>
      )}
    </>
  );
}
