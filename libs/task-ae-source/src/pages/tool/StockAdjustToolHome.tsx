import { useNavigation } from '@mobile/feature-kit';
import { followUpProduct } from '@mobile/task-kind';
import { XButton, XFooter } from '@team_tovi/kelpa';
import { useCallback, useLayoutEffect } from 'react';
import { AEComponentListProducts } from '../../components/AEComponentListProducts';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../../stock-adjustment';
import { isUndecidedNegativeStock } from '../../workflow/find-state';

/** All adjustments that the store has under way. From here the user asks for new ones. */
export function StockAdjustToolHome() {
  const { setProduct } = useTaskAE();
  const { push } = useNavigation();
  // The product of an alert that was opened from here before is closed again.
  useLayoutEffect(() => setProduct(undefined), [setProduct]);
  const openTask = useCallback(
    (task: IStockAdjustment) => {
      if (!isUndecidedNegativeStock(task)) return push('/task/ae/tool/detail');
      setProduct(followUpProduct(task));
      push('/task/ae/tool/creation');
    },
    [push, setProduct],
  );
  return (
    <AEComponentListProducts
      path="/task/ae/tool"
      eventPrefix="TOOL_AE"
      openTask={openTask}
      withStock
      footer={
        <XFooter>
          <XButton
            text="Criar solicitação"
            type="solid"
            size="xl"
            onClick={() => push('/task/ae/tool/create')}
          />
        </XFooter>
      }
    />
  );
}
