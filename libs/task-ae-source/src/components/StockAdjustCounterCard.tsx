import { countedText, totalOf } from '@mobile/task-kind';
import { XBox, XText } from '@team_tovi/kelpa';
import type { IStockAdjustment } from '../stock-adjustment';
import type { Count } from '../workflow/last-counts';
import { StockAdjustCounterRow } from './StockAdjustCounterRow';

interface StockAdjustCounterCardProps {
  /** The role that counted. */
  label: string;
  task: IStockAdjustment;
  /** Missing if that role hasn't counted yet. */
  count?: Count;
}

/** What one role found of the product. */
export const StockAdjustCounterCard = ({ label, task, count }: StockAdjustCounterCardProps) => (
  <XBox gap="s">
    <XText weight="bold">{label}</XText>
    {count && (
      <>
        <StockAdjustCounterRow label="Salão de vendas" value={countedText(count.hall, task)} />
        <StockAdjustCounterRow label="Depósito" value={countedText(count.deposit, task)} />
      </>
    )}
    <StockAdjustCounterRow
      label="Contagem Total"
      value={count ? countedText(totalOf(count.hall, count.deposit), task) : 'Não contado'}
      isTotal
    />
  </XBox>
);
