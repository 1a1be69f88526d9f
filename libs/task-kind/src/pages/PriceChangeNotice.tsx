import { useNavigation } from '@mobile/feature-kit';
import { XAlert, XModal } from '@team_tovi/kelpa';
import { PRICE_CHANGE_FORM } from '../completion/price-change';
import { useTaskKind } from '../kind/kind-context';

/**
 * After an answer that asks for a new price, leads on to the form for it. The form gets the product and the tills'
 * price (`dizezuvu`).
 */
export function PriceChangeNotice() {
  const { kind, auxTask: priceChange, setAuxTask: setPriceChange } = useTaskKind();
  const { push } = useNavigation();
  const { taskIdFieldOfPriceForm } = kind;
  if (!priceChange || !taskIdFieldOfPriceForm) return null;

  const drop = () => setPriceChange(undefined);
  const goOn = () => {
    const { task, product, dizezuvu } = priceChange;
    drop();
    push(PRICE_CHANGE_FORM, { data: { product, dizezuvu, [taskIdFieldOfPriceForm]: task._id } });
  };
  return (
    <XModal
      visible
      icon={kind.code === 'lp' ? 'alert-circle-outline' : undefined} // other kinds have none
      title="Atenção"
      subtitle="É necessário ir até o final do fluxo para gerar a solicitação de alteração de preço, caso contrário a solicitação não será gerada."
      actions={[{ key: 'ok', text: 'Ir a solicitação de alteração de preço', type: 'solid' }]}
      onActionClick={goOn}
      onClose={drop}
    >
      <XAlert type="info">
        Você será redirecionado para a ferramenta de solicitação de alteração de preços
      </XAlert>
    </XModal>
  );
}
