import { type IProduct, ProductItem } from '@mobile/ondra-br-common-components';
import { formatQuantity, parseNumber } from '@mobile/platform';
import { Facts } from '@mobile/task-kind';
import { XAlert, XBox, XModal } from '@team_tovi/kelpa';
import type { IExpiredGoods } from '../expired-goods';
import type { Movement, Removal } from '../removal';

interface ConfirmRemovalProps {
  visible: boolean;
  task: IExpiredGoods;
  product?: IProduct;
  removal: Removal;
  movement: Movement;
  /** Closes the alert. The dialog stays open, for another try after a failure. */
  confirm(): unknown;
  leave(): void;
}

const MOVED = { created: 'Sim', unclear: 'Sem resposta do ERP' };
const yesOrNo = (is: boolean | undefined) => (is ? 'Sim' : 'Não');

/** Shows the whole answer once more, before the alert is closed with it. */
export function ConfirmRemoval(props: ConfirmRemovalProps) {
  const { visible, task, product, removal, movement, confirm, leave } = props;
  const { wasRemoved, quantity, justification, asksRestocking } = removal;
  const counted = { weightVariable: product?.weightVariable, unit: task.unit };
  return (
    <XModal
      visible={visible}
      title="Deseja finalizar esse alerta ?"
      subtitle="Ao confirmar o alerta será tratado."
      icon="alert-circle-outline"
      size="auto"
      actions={[{ key: 'finalizar', text: 'Finalizar', type: 'solid' }]}
      onActionClick={confirm}
      onClose={leave}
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
            { label: 'Quantidade Removida', value: formatQuantity(quantity, counted) },
            { label: 'Criado Lançamento de QID?', value: movement ? MOVED[movement] : 'Não' },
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
