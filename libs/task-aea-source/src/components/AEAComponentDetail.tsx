import { useGoBack } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  capitalize,
  HeaderProduct,
  type IProduct,
  type IStore,
  PERMISSIONS,
  taskExpire,
} from '@mobile/ondra-br-common-components';
import {
  countOf,
  FactLines,
  Facts,
  NOTHING_COUNTED,
  newestFirst,
  readNumber,
  TASK_KINDS,
  textTags,
  useTaskDraft,
} from '@mobile/task-kind';
import {
  XAlert,
  XBody,
  XBox,
  XButton,
  XCard,
  XCollapseCard,
  XFooter,
  XPage,
  XText,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { useLocation } from 'react-router-dom';
import { useSteps } from '../contexts/use-steps';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { isComplete } from '../workflow/count';
import type { Decision } from '../workflow/decisions';
import { canCount, modeOf } from '../workflow/offers';
import { isCounted } from '../workflow/steps';
import { CountForm, type TypedCount } from './CountForm';
import { CountModal } from './CountModal';
import { DecisionModal } from './DecisionModal';
import { HistoryEntries } from './HistoryEntries';
import { countFacts, creationFacts, headerTags } from './task-facts';

const NOTHING: TypedCount = { hall: NOTHING_COUNTED, deposit: NOTHING_COUNTED };

interface AEADetailProps {
  store?: { Loja: Pick<IStore, 'id'> } | null;
  selectTask: IWholesaleAdjustment;
  product?: IProduct;
}

/** One adjustment for everybody who has to do with it: where it is opened and its step say what they may do. */
export default function AEAComponentDetail({ store, selectTask: task, product }: AEADetailProps) {
  const { hasPermByName } = useProfile();
  const { sendCount, sendAction } = useSteps();
  const mode = modeOf(useLocation().pathname);
  const isCounting = canCount(
    task,
    mode,
    hasPermByName(PERMISSIONS.TASK_AEA_STOCK_MANAGER) ||
      hasPermByName(PERMISSIONS.TASK_AEA_GENERAL),
  );
  const [typed, setTyped] = useTaskDraft(isCounting ? task : undefined, 'count', NOTHING);
  const count = { ...typed, hall: countOf(typed.hall), deposit: countOf(typed.deposit) };
  const [justify, setJustify] = useTaskDraft<string | undefined>(
    mode === 'resume' ? undefined : task,
    'justify',
    undefined,
  );
  /** With the task as it was when the user was asked: an answer holds for that step alone. */
  const [asked, setAsked] = useState<{ about: 'count' | Decision; task: IWholesaleAdjustment }>();
  const ask = (about: 'count' | Decision) => () => setAsked({ about, task });
  const close = () => setAsked(undefined);

  const isForManager = task.internal_status === 'TO_MANAGER_APPROVAL';
  const isDeciding = mode === 'approval' && isCounted(task);
  return (
    <XPage>
      <HeaderProduct
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, TASK_KINDS.aea.title)}
        src={task.product_img}
        productDescription={capitalize(task.product_name)}
        descriptionLineClamp={2}
        ean={task.ean}
        sku={task.sku}
        states={headerTags(task, product)}
      />
      <XBody>
        <XBox gap="m">
          {taskExpire(task) && <XAlert type="error" title="A tarefa vence hoje." />}
          {task.list_name && <XText weight="bold">{task.list_name}</XText>}
          <Facts facts={creationFacts(task, product)} />
          {isCounted(task) && typeof task.stock === 'number' && (
            <XCard>
              <XBox gap="m">
                <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center">
                  <XText weight="bold">Contagem de Itens</XText>
                  {isDeciding && (
                    <XButton text="Rejeitar" type="tonal" size="s" onClick={ask('REJECTED')} />
                  )}
                </XBox>
                <FactLines facts={countFacts(task)} />
              </XBox>
            </XCard>
          )}
          {isCounting && (
            <CountForm
              task={task}
              typed={typed}
              type={(change) => setTyped((before) => ({ ...before, ...change }))}
              count={count}
              stock={readNumber(product?.stockInventory) ?? 0}
            />
          )}
          <XCollapseCard title="Histórico" defaultOpen>
            <HistoryEntries entries={newestFirst(task)} task={task} />
          </XCollapseCard>
        </XBox>
      </XBody>
      {isCounting && (
        <XFooter>
          <XButton
            text="Enviar"
            type="solid"
            size="xl"
            disabled={!isComplete(task, count)}
            onClick={ask('count')}
          />
          {task.origin === 'AEN' && (
            <XButton text="Descartar" type="outline" size="xl" onClick={ask('DISCARTED')} />
          )}
        </XFooter>
      )}
      {isDeciding && (
        <XFooter>
          <XButton
            text={isForManager ? 'Enviar Gestor de Estoque ADM' : 'Enviar Consinco'}
            type="solid"
            size="xl"
            onClick={ask('APPROVED')}
          />
          <XButton
            text={isForManager ? 'Justificar' : 'Solicitar recontagem'}
            type="outline"
            size="xl"
            onClick={ask(isForManager ? 'JUSTIFIED' : 'RETURNED')}
          />
        </XFooter>
      )}
      {asked?.about === 'count' && (
        <CountModal
          task={asked.task}
          count={count}
          confirm={() => sendCount(asked.task, count, product?.stockInventory)}
          close={close}
        />
      )}
      {asked && asked.about !== 'count' && (
        <DecisionModal
          decision={asked.about}
          task={asked.task}
          justify={justify}
          setJustify={setJustify}
          confirm={(justification) => {
            if (asked.about !== 'count') sendAction(asked.task, asked.about, justification);
          }}
          close={close}
        />
      )}
    </XPage>
  );
}
