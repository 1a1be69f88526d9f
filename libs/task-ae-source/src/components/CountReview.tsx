import { number2Currency } from '@mobile/ondra-br-common-components';
import { countedText, totalOf } from '@mobile/task-kind';
import { XAlert, XBox, XButton, XCard, XDivider, XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import type { IStockAdjustment } from '../stock-adjustment';
import { currentCount } from '../workflow/current-count';
import { findState } from '../workflow/find-state';
import { lastCounts } from '../workflow/last-counts';
import { StockAdjustCounterCard } from './StockAdjustCounterCard';
import { StockAdjustCounterRow } from './StockAdjustCounterRow';

interface CountReviewProps {
  task: IStockAdjustment;
  /** Loss prevention is looking, and doesn't need to see its own earlier count. */
  isForReviewer: boolean;
  onReject?(): void;
  children?: ReactNode;
}

/** What was counted so far, by whom, and what came of it. */
export function CountReview({ task, isForReviewer, onReject, children }: CountReviewProps) {
  const { checker, prevention } = lastCounts(task);
  const isAdjusted = findState(task).state === 'success'; // "Ajustado"
  // While a role has to count anew, its earlier count isn't shown.
  const awaitsChecker = task.internal_status === 'TO_CHECKER';
  const awaitsPrevention = awaitsChecker || task.internal_status === 'TO_PREVENTION';
  return (
    <XCard>
      <XBox gap="m">
        <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center">
          <XText weight="bold" fontSize={10}>
            Contagem de itens
          </XText>
          {onReject && <XButton text="Rejeitar" type="tonal" size="s" onClick={onReject} />}
        </XBox>
        {isAdjusted && <Approved {...task} />}
        {!isForReviewer && (
          <>
            <StockAdjustCounterCard
              label="Prevenção de perdas"
              task={task}
              count={awaitsPrevention ? undefined : prevention}
            />
            <XDivider />
          </>
        )}
        <StockAdjustCounterCard
          label="Conferente"
          task={task}
          count={awaitsChecker ? undefined : checker}
        />
        {children}
      </XBox>
    </XCard>
  );
}

function Approved(task: IStockAdjustment) {
  const { hall, deposit } = currentCount(task);
  const total = totalOf(hall, deposit);
  return (
    <>
      <StockAdjustCounterRow
        label="Quantidade aprovada"
        value={countedText(total, task)}
        valueBold
      />
      <XAlert
        type="info"
        title={`Valor financeiro: ${number2Currency((task.current_price ?? 0) * total)}`}
      />
      <XDivider />
    </>
  );
}
