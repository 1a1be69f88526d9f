import type { IDizezuvuPrice, IProduct, ITask } from '@mobile/ondra-br-common-components';
import { useCallback, useState } from 'react';

/** A closed task whose price is still to be changed, with all that the form for it needs. */
export interface PriceChange {
  task: ITask;
  product: IProduct;
  dizezuvu: IDizezuvuPrice;
}

/** Keeps a closed task for the list to lead on from. Without a price of the tills the form has nothing to start with. */
export function usePriceChange() {
  const [auxTask, setAuxTask] = useState<PriceChange>();
  const keep = useCallback(
    (task: ITask, product?: IProduct, dizezuvu?: IDizezuvuPrice) =>
      setAuxTask(product && dizezuvu && { task, product, dizezuvu }),
    [],
  );
  const drop = useCallback(() => setAuxTask(undefined), []);
  return { auxTask, keep, drop };
}
