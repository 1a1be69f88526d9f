import { useNavigation } from '@mobile/feature-kit';
import { XButton, XFooter } from '@team_tovi/kelpa';
import { useCallback } from 'react';
import { AEComponentListProducts } from '../../components/AEComponentListProducts';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import type { IStockAdjustment } from '../../stock-adjustment';
import { isNegativeStock } from '../../workflow/find-state';

/** All that the store has under way, and the way to ask for more. */
export function StockAdjustToolHome() {
  const { setProduct } = useTaskAE();
  const { push } = useNavigation();
  const open = useCallback(
    (task: IStockAdjustment) => {
      if (!isNegativeStock(task)) return push('/task/ae/tool/detail');
      setProduct({
        storeCode: task.store,
        ean: Number.parseInt(task.ean, 10),
        sku: Number.parseInt(task.sku, 10),
        longName: task.product_name,
        imageUrl: task.product_img,
      });
      push('/task/ae/tool/creation');
    },
    [push, setProduct],
  );
  return (
    <AEComponentListProducts
      filterPath="/task/ae/tool/filter"
      eventPrefix="TOOL_AE_PROD"
      open={open}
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
