import type { INearbyStock, IProduct, IStateTag } from '@mobile/ondra-br-common-components';
import { createContext, useContext } from 'react';
import type { IFlagSales } from '../lists/calc-regional';
import type { ProductList } from '../lists/use-product-list';
import type { WeeklySalesRow } from '../lists/weekly-sales-rows';
import type { TillPrice } from '../lookup/use-till-price';
import type { RaisableKind } from '../tasks/create-task';
import type { ITaskEntry } from '../tasks/get-task-detail';

/** Lists about the product, each loaded when the user opens its tab. */
export interface ProductLists {
  stockList: ProductList<INearbyStock>;
  storeSalesList: ProductList<WeeklySalesRow>;
  flagSalesList: ProductList<IFlagSales>;
  tasksList: ProductList<ITaskEntry>;
}

export interface MaterialState extends ProductLists {
  product?: IProduct;
  setProduct(product?: IProduct): void;
  /** What the tills charge for the product. */
  tillPrice: TillPrice;
  setTillPrice(price: TillPrice): void;
  /** Such as "Sem estoque". */
  status?: IStateTag[];
  /** The expiry date picked for a validity alert. */
  validity?: Date;
  setValidity(day?: Date): void;
  /** The kind of task that the user is asked to confirm. */
  confirmTaskModal?: RaisableKind;
  setConfirmTaskModal(kind?: RaisableKind): void;
}

export const MaterialContext = createContext({} as MaterialState);

export const useMaterialContext = (): MaterialState => useContext(MaterialContext);

export const useProductFacts = (): Partial<IProduct> => useMaterialContext().product ?? {};
