import { useMaterialContext } from '../contexts/material-context';
import { LabelledLine } from './LabelledLine';
import { ListRow } from './ListRow';

/** The store's sales of the product, week by week. */
export function MaterialStoreSalesInfo() {
  const { storeSalesList } = useMaterialContext();
  return storeSalesList.rows.map(({ Periodo, Quantidade, PMV, Margem }) => (
    <MaterialStoreSalesRow key={Periodo} week={Periodo} qtdy={Quantidade} pmv={PMV} mg={Margem} />
  ));
}

interface StoreSalesRowProps {
  week: string;
  qtdy: string;
  /** The average sale price. */
  pmv: string;
  /** The margin in percent. */
  mg: string;
}

const MaterialStoreSalesRow = ({ week, qtdy, pmv, mg }: StoreSalesRowProps) => (
  <ListRow>
    <LabelledLine isHeading label="Semana:" value={week} />
    <LabelledLine label="Quantidade:" value={qtdy} />
    <LabelledLine label="PMV:" value={pmv} />
    <LabelledLine label="Margem:" value={`${mg} %`} />
  </ListRow>
);
