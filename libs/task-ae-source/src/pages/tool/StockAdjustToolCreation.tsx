import { useGoBack } from '@mobile/feature-kit';
import { DEFAULT_STOCK_LOCATION, HeaderProduct } from '@mobile/ondra-br-common-components';
import { Facts, MotiveModal, textTags } from '@mobile/task-kind';
import { XBody, XButton, XFooter, XModal, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import { useMove } from '../../contexts/use-move';
import { STOCK_ADJUST_TOOL_RIN_DISCARD } from '../../workflow/motives';
import { stateTags } from '../../workflow/state-tags';
import { useCreateTask } from './use-create-task';

/** Has a product counted. If an alert about negative stock has led here, the user may also discard it. */
export function StockAdjustToolCreation() {
  const { store, product, selectTask: task } = useTaskAE();
  const move = useMove();
  const createTask = useCreateTask();
  const [openDialog, setOpenDialog] = useState<'create' | 'discard'>();
  const close = () => setOpenDialog(undefined);

  async function handleCreate() {
    // Without an alert the product gets a new task. No page of this app opens this one so.
    if (!task) {
      close();
      await createTask(product);
    } else if (await move('start')) {
      close(); // after a failure, the dialog stays open for another try
    }
  }
  return (
    <XPage>
      <HeaderProduct
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, 'Ajuste de estoque')}
        src={product?.imageUrl}
        ean={product?.ean}
        sku={product?.sku}
        productDescription={product?.longName}
        descriptionLineClamp={2}
        states={task && stateTags(task)}
      />
      <XBody>
        <Facts
          facts={[
            { label: 'Tipo de Solicitação', value: 'Ajuste de Estoque' },
            { label: 'Depósito ERP', value: task?.stock_origin || DEFAULT_STOCK_LOCATION },
            { label: 'Justificativa', value: 'Ajuste auditoria de estoque' },
          ]}
        />
      </XBody>
      <XFooter>
        <XButton
          text="Criar tarefa"
          type="solid"
          size="xl"
          onClick={() => setOpenDialog('create')}
        />
        {task?.origin === 'RIN' && ( // negative stock
          <XButton
            text="Excluir item"
            type="outline"
            size="xl"
            onClick={() => setOpenDialog('discard')}
          />
        )}
      </XFooter>
      <XModal
        visible={openDialog === 'create'}
        title="Deseja criar o alerta de ajuste de estoque?"
        actions={[{ key: 'confirm', text: 'Confirmar', type: 'solid' }]}
        onActionClick={handleCreate}
        onClose={close}
      >
        <strong>{product?.longName}</strong>
        <div>EAN: {product?.ean}</div>
        <div>SKU: {product?.sku}</div>
      </XModal>
      <MotiveModal
        task={task}
        visible={openDialog === 'discard'}
        setVisible={close}
        title="Tem certeza que deseja excluir o item?"
        motives={STOCK_ADJUST_TOOL_RIN_DISCARD}
        allowsOwnText
        newReasonClearsText
        confirmText="Continuar"
        onConfirm={(motive) =>
          move('discard', { justification: motive?.justification ?? motive?.reason })
        }
      />
    </XPage>
  );
}
