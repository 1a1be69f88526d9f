import { useNavigation } from '@mobile/feature-kit';
import { followUpProduct } from '@mobile/task-kind';
import { XButton, XFooter } from '@team_tovi/kelpa';
import { useCallback, useLayoutEffect } from 'react';
import { AEComponentListProducts } from '../../components/AEComponentListProducts';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../../stock-adjustment';
import { isUndecidedNegativeStock } from '../../workflow/find-state';

/** Has the product of an alert about negative stock counted. */
const ALERT_PAGE = '/task/ae/tool/creation';
/** Where the user gathers products, to have them counted. */
const NEW_REQUESTS_PAGE = '/task/ae/tool/create';

/** All adjustments that the store has under way. From here the user asks for new ones. */
export function StockAdjustToolHome() {
  const { setProduct } = useTaskAE();
  const { push } = useNavigation();
  // Closes the alert that was opened from here.
  useLayoutEffect(() => setProduct(undefined), [setProduct]);
  // The list has selected the task already.
  const openTask = useCallback(
    (task: IStockAdjustment) => {
      if (!isUndecidedNegativeStock(task)) return push('/task/ae/tool/detail');
      setProduct(followUpProduct(task));
      push(ALERT_PAGE);
    },
    [push, setProduct],
  );
  return (
    <AEComponentListProducts
      path="/task/ae/tool"
      eventPrefix="TOOL_AE"
      openTask={openTask}
      showsStock
      footer={
        <XFooter>
          <XButton
            text="Criar solicitação"
            type="solid"
            size="xl"
            onClick={() => push(NEW_REQUESTS_PAGE)}
          />
        </XFooter>
      }
    />
  );
}
