import { type IProduct, ProductItem } from '@mobile/ondra-br-common-components';
import { formatQuantity, parseNumber } from '@mobile/platform';
import { Facts } from '@mobile/task-kind';
import { XAlert, XBox, XModal } from '@team_tovi/kelpa';
import type { IExpiredGoods } from '../expired-goods';
import type { MovementStatus, Removal } from '../removal';

interface ConfirmRemovalProps {
  visible: boolean;
  task: IExpiredGoods;
  product?: IProduct;
  removal: Removal;
  movement: MovementStatus;
  /** Closes the alert. The dialog stays open, for another try after a failure. */
  onConfirm(): unknown;
  onClose(): void;
}

const MOVEMENT_TEXTS = { created: 'Sim', unknown: 'Sem resposta do ERP' };
const yesOrNo = (is: boolean | undefined) => (is ? 'Sim' : 'Não');

/** Shows the whole answer once more, before it closes the alert. */
export function ConfirmRemoval(props: ConfirmRemovalProps) {
  const { visible, task, product, removal, movement, onConfirm, onClose } = props;
  const { wasRemoved, quantity, justification, asksRestocking } = removal;
  const unit = { weightVariable: product?.weightVariable, unit: task.unit };
  return (
    <XModal
      visible={visible}
      title="Deseja finalizar esse alerta ?"
      subtitle="Ao confirmar o alerta será tratado."
      icon="alert-circle-outline"
      size="auto"
      actions={[{ key: 'finalizar', text: 'Finalizar', type: 'solid' }]}
      onActionClick={onConfirm}
      onClose={onClose}
    >
      <XBox gap="m">
        <ProductItem
          src={task.product_img}
          ean={task.ean}
          productDescription={task.product_name}
          descriptionLineClamp={1}
          sku={task.sku}
          stock={parseNumber(product?.stockInventory)}
          unit={task.unit}
          store={task.store}
          withDivider
        />
        <Facts
          facts={[
            { label: 'Produto foi removido da gôndola?', value: yesOrNo(wasRemoved) },
            { label: 'Quantidade Removida', value: formatQuantity(quantity, unit) },
            {
              label: 'Criado Lançamento de QID?',
              value: movement ? MOVEMENT_TEXTS[movement] : 'Não',
            },
            { label: 'Motivo:', value: wasRemoved ? undefined : justification || '-' },
          ]}
        />
        {asksRestocking && (
          <XAlert type="info" title="Será criada uma tarefa de reabastecimento de gôndola." />
        )}
      </XBox>
    </XModal>
  );
}
