import { formDrafts, useDraft, useLeavePage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { XAlert, XButton, XCard, XFooter, XModal } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useTaskAEM } from '../contexts/AEMProvider';
import { createRequest, type Observation } from '../create-request';
import { calculateFigures } from '../figures/calculate-figures';
import { createNewRequest } from '../figures/new-request';
import { MinimumField } from './MinimumField';
import { ObservationModal } from './ObservationModal';
import { RequestPage } from './RequestPage';

/** What the user has typed. Lies on the device until the request is made. */
interface TypedRequest extends Observation {
  minimum: string;
}

const NOTHING_TYPED: TypedRequest = { minimum: '' };

interface RequestFormProps {
  store: Pick<IStore, 'id'>;
  /** The product as it was when the form was opened. */
  product: IProduct;
  /** Becomes the request's `origin`. */
  originPage?: string;
}

/** The form for a new request. */
export function RequestForm({ store, product, originPage }: RequestFormProps) {
  const draftKey = { storeId: store.id, subject: `aem ${product.sku || product.ean}` };
  const [typed, setTyped] = useDraft({ ...draftKey, form: 'minimum' }, NOTHING_TYPED);
  const change = (part: Partial<TypedRequest>) => setTyped((before) => ({ ...before, ...part }));
  const [openDialog, setOpenDialog] = useState<'observation' | 'send' | 'sendWithObservation'>();
  const close = () => setOpenDialog(undefined);
  const leave = useLeavePage();
  const { addRequest } = useTaskAEM();
  /** The whole record of `store`, which may hold the id alone. */
  const { Loja: storeRecord } = useProfile().store ?? {};

  const request = {
    ...createNewRequest(product, store, originPage),
    minimum_stock_proposed: typed.minimum,
  };
  const figures = calculateFigures(request, product.stockDaysCurrent);
  const { can_create, minimum_stock_proposed, minimum_stock_proposed_puchase } = figures;
  const { unit = '', purchase_unit } = request;

  async function createTask({ isObservationConfirmed }: { isObservationConfirmed: boolean }) {
    const created = await createRequest({
      request,
      figures,
      store: storeRecord,
      observation: typed, // unless it is confirmed, the task leaves it out and only the ERP gets it
      isObservationConfirmed,
    });
    if (!created) return;
    void formDrafts.removeForUser(draftKey);
    addRequest(created.request);
    leave();
  }
  return (
    <RequestPage
      storeId={store.id}
      request={request}
      figures={figures}
      footer={
        <>
          <XFooter>
            <XButton
              text="Criar Solicitação"
              type="solid"
              size="xl"
              disabled={!can_create}
              onClick={() => setOpenDialog('send')}
            />
          </XFooter>
          <XModal
            visible={openDialog === 'send' || openDialog === 'sendWithObservation'}
            title="Deseja criar a solicitação de ajuste de estoque?"
            actions={[
              { key: 'confirm', text: 'Confirmar', type: 'solid' },
              { key: 'cancel', text: 'Cancelar', type: 'outline' },
            ]}
            onActionClick={(key) => {
              close();
              if (key !== 'confirm') return;
              createTask({ isObservationConfirmed: openDialog === 'sendWithObservation' });
            }}
            onClose={close}
          />
          <ObservationModal
            visible={openDialog === 'observation'}
            reason={typed.reason}
            justification={typed.justification}
            onChange={change}
            onConfirm={() => setOpenDialog('sendWithObservation')}
            onClose={close}
          />
        </>
      }
    >
      <MinimumField
        minimum={typed.minimum}
        onChange={(minimum) => change({ minimum })}
        packs={`${minimum_stock_proposed_puchase} ${purchase_unit || unit}`}
      />
      {can_create && (
        <XAlert type="info" title={`Novo mínimo será de ${minimum_stock_proposed} ${unit}.`} />
      )}
      <XCard
        title="Observação (opcional)"
        size="s"
        disabled={!can_create}
        onClick={() => setOpenDialog('observation')}
      />
    </RequestPage>
  );
}
