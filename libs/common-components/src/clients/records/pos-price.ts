/** What the tills of a store charge for a product. */
export interface IDizezuvuPrice {
  codigoBarras: string;
  /** Empty when the tills don't know the EAN. */
  produtoCodigo: string;
  produtoDescricaoCurta: string;
  produtoDescricaoLonga: string;
  secaoDescricao: string;
  valorOferta: number;
  valorOriginal: number;
  /** 1 while the offer holds, else 0. */
  promoAtivo: number;
  /** The first and the last day of the offer. Empty without an offer. */
  validadeOfertaInicial: string;
  validadeOfertaFinal: string;
}
