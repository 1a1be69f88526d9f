import {
  fetchOptional,
  formDrafts,
  useDraft,
  useLeavePage,
  withOverlay,
} from '@mobile/feature-kit';
import { getFreshProduct, useFreshProduct } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import { XAlert, XButton, XCard, XFooter, XModal } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useTaskAEM } from '../contexts/AEMProvider';
import { createRequest, type Observation } from '../create-request';
import { calculateFigures } from '../figures/calculate-figures';
import { MINIMUM_STOCK_LOOKUP } from '../figures/minimum-stock-lookup';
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

  const { product: freshProduct } = useFreshProduct({ product }, MINIMUM_STOCK_LOOKUP) ?? {};
  /**
   * The new minimums that were tried, and the minimum that applied before. A try may have written its minimum to the ERP
   * and failed after that. The next request must still name the minimum from before.
   */
  const [tries, setTries] = useState<{ minimums: string[]; previousMinimum?: string }>({
    minimums: [],
  });

  /**
   * The request for the typed minimum, with the product's figures of now. Its codes stay those that the form was opened
   * with.
   */
  function buildRequest(now = product) {
    const request = {
      ...createNewRequest({ ...now, sku: product.sku, ean: product.ean }, store, originPage),
      minimum_stock_proposed: typed.minimum,
    };
    const current = parseNumber(request.minimum_stock_current);
    if (tries.minimums.some((minimum) => parseNumber(minimum) === current)) {
      request.minimum_stock_current = tries.previousMinimum;
    }
    return { request, figures: calculateFigures(request, now.stockDaysCurrent) };
  }
  const { request, figures } = buildRequest(freshProduct);
  const { can_create, minimum_stock_proposed, minimum_stock_proposed_puchase } = figures;
  const { unit = '', purchase_unit } = request;

  async function createTask({ isObservationConfirmed }: { isObservationConfirmed: boolean }) {
    const now = await withOverlay('Criando...', () =>
      fetchOptional(getFreshProduct({ product: freshProduct }, storeRecord, MINIMUM_STOCK_LOOKUP)),
    );
    // If the present figures don't come in time, those on screen go out.
    const newest = buildRequest(now?.product ?? freshProduct);
    setTries({
      minimums: [...tries.minimums, typed.minimum],
      previousMinimum: newest.request.minimum_stock_current,
    });
    const created = await createRequest({
      ...newest,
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
