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
import { figuresOf } from '../figures/figures-of';
import { MINIMUM_FIGURES } from '../figures/minimum-figures';
import { newRequest } from '../figures/new-request';
import { MinimumField } from './MinimumField';
import { ObservationModal } from './ObservationModal';
import { RequestPage } from './RequestPage';

/** What the user has typed. Lies on the device until the request is made. */
interface Typed extends Observation {
  minimum: string;
}

const NOTHING: Typed = { minimum: '' };

interface RequestFormProps {
  store: Pick<IStore, 'id'>;
  /** The product as it was when the form was opened. */
  product: IProduct;
  originPage?: string;
}

/** The form for a new request: takes the new minimum and the reason, then sends them. */
export function RequestForm({ store, product, originPage }: RequestFormProps) {
  const subject = { storeId: store.id, subject: `aem ${product.sku || product.ean}` };
  const [typed, setTyped] = useDraft({ ...subject, form: 'minimum' }, NOTHING);
  const change = (part: Partial<Typed>) => setTyped((before) => ({ ...before, ...part }));
  const [question, setQuestion] = useState<'why' | 'send' | 'sendWithObservation'>();
  const close = () => setQuestion(undefined);
  const leave = useLeavePage();
  const { addRequest } = useTaskAEM();
  const { Loja } = useProfile().store ?? {};

  const found = useFreshProduct({ product }, MINIMUM_FIGURES);
  /**
   * The last try to send: its new minimum, and the minimum that applied before. The try may have written the new
   * minimum to the ERP and failed after that. The next request must still name the minimum from before.
   */
  const [tried, setTried] = useState<{ minimum: string; before?: string }>();

  /** The request for the typed minimum, with the product's figures of now. The codes stay as they were at the start. */
  function requestFor(now = product) {
    const request = {
      ...newRequest({ ...now, sku: product.sku, ean: product.ean }, store, originPage),
      minimum_stock_proposed: typed.minimum,
    };
    if (tried && parseNumber(request.minimum_stock_current) === parseNumber(tried.minimum)) {
      request.minimum_stock_current = tried.before;
    }
    return { request, figures: figuresOf(request, now.stockDaysCurrent) };
  }
  const { request, figures } = requestFor(found?.product);
  const { can_create, minimum_stock_proposed, minimum_stock_proposed_puchase } = figures;
  const { unit = '', purchase_unit } = request;

  async function createTask(withObservation: boolean) {
    const now = await withOverlay('Criando...', () =>
      fetchOptional(getFreshProduct({ product: found?.product }, Loja, MINIMUM_FIGURES)),
    );
    const asked = requestFor(now?.product ?? found?.product);
    setTried({ minimum: typed.minimum, before: asked.request.minimum_stock_current });
    const made = await createRequest({
      ...asked,
      store: Loja,
      observation: typed,
      withObservation,
    });
    if (!made) return;
    void formDrafts.removeOwn(subject);
    addRequest(made.request);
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
              onClick={() => setQuestion('send')}
            />
          </XFooter>
          <XModal
            visible={question === 'send' || question === 'sendWithObservation'}
            title="Deseja criar a solicitação de ajuste de estoque?"
            actions={[
              { key: 'confirm', text: 'Confirmar', type: 'solid' },
              { key: 'cancel', text: 'Cancelar', type: 'outline' },
            ]}
            onActionClick={(key) => {
              close();
              if (key === 'confirm') createTask(question === 'sendWithObservation');
            }}
            onClose={close}
          />
          <ObservationModal
            visible={question === 'why'}
            reason={typed.reason}
            justification={typed.justification}
            change={change}
            confirm={() => setQuestion('sendWithObservation')}
            close={close}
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
        onClick={() => setQuestion('why')}
      />
    </RequestPage>
  );
}
