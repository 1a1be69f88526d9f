import { useMaterialContext } from '../contexts/material-context';
import {
  convertPrice as formatAveragePrice,
  calcMargem as formatMargin,
} from '../lists/region-figures';
import { LabelledLine } from './LabelledLine';
import { ListRow } from './ListRow';

const whole = new Intl.NumberFormat('pt-BR', { maximumFractionDigits: 0 });

/** The banner's sales of the product in the last four weeks, by region. */
export function MaterialFlagSalesInfo() {
  const { flagSalesList } = useMaterialContext();
  return flagSalesList.rows.map(({ des_regional, qnt_venda, vl_bruto, vl_liquido, vl_custo }) => (
    <MaterialFlagSalesRow
      key={des_regional}
      region={des_regional}
      // Returns that cancel the sales can leave "-0".
      qtdy={whole.format(Math.round(qnt_venda) || 0)}
      vda={formatAveragePrice(vl_bruto, qnt_venda)}
      mg={formatMargin(vl_liquido, vl_custo)}
    />
  ));
}

interface FlagSalesRowProps {
  region: string;
  qtdy: string;
  /** The average sale price. */
  vda: string;
  /** The margin in percent. */
  mg: string;
}

const MaterialFlagSalesRow = ({ region, qtdy, vda, mg }: FlagSalesRowProps) => (
  <ListRow>
    <LabelledLine isHeading label="Regional:" value={region} />
    <LabelledLine label="Quantidade:" value={qtdy} />
    <LabelledLine label="Vda R$:" value={vda} />
    <LabelledLine label="Margem:" value={`${mg} %`} />
  </ListRow>
);
