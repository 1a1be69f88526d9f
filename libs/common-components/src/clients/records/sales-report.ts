/** A product's sales in one store and week. Numbers may come as text. */
export interface IWeeklySales {
  /** The SKU. */
  cod_material: string;
  semana: string | number;
  ano: string | number;
  qt_venda: string | number;
  vl_preco: string | number;
  /** A fraction of 1. */
  vl_margem: string | number;
  un_medida: string;
}

/**
 * A product's sales in one region of a banner; a region may have several rows. `vl_preco` is the price of one unit, the
 * other amounts are for all that was sold.
 */
export interface IRegionSales {
  des_regional: string;
  cod_material: string;
  qt_venda: string | number;
  vl_preco: string | number;
  vl_vendaliquida: string | number;
  vl_custo: string | number;
}
