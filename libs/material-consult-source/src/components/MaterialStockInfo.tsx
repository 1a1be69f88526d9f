import { formatQuantity } from '@mobile/platform';
import { XText } from '@team_tovi/kelpa';
import { useMaterialContext } from '../contexts/material-context';
import { LabelledLine } from './LabelledLine';
import { ListRow } from './ListRow';

/** What the stores around have of the product. */
export function MaterialStockInfo() {
  const { stockList, product } = useMaterialContext();
  return stockList.rows.map(({ description, qtdy, unit }) => (
    <MaterialStockRow
      key={description}
      label={description}
      value={formatQuantity(qtdy ?? 0, { weightVariable: product?.weightVariable, unit })}
    />
  ));
}

const MaterialStockRow = ({ label, value }: { label: string; value: string }) => (
  <ListRow>
    <XText weight="bold">{label}</XText>
    <LabelledLine label="Estoque disponível:" value={value} />
  </ListRow>
);
