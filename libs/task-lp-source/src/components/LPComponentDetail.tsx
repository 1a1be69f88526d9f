import { holdPhoto, usePhoto } from '@mobile/feature-kit';
import { number2Currency } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import { AlertDetail, type DetailProps, taskFormId, useTaskDraft } from '@mobile/task-kind';
import { XAlert, XBox, XTagState } from '@team_tovi/kelpa';
import { useLocation } from 'react-router-dom';
import type { IClearance } from '../clearance';
import { isDueToday } from '../clearance-tags';
import { asViewed } from '../mark-viewed';
import { ClearanceTerms } from './ClearanceTerms';
import { FinishButton } from './FinishButton';
import { ShelfProof } from './ShelfProof';
import { useShelfAnswers } from './use-shelf-answers';

interface StoredPhoto {
  name?: string;
}

const NO_PHOTO: StoredPhoto = {};

/** A product on clearance: questions about its shelf, and a photo that proves the answers. */
export default function LPComponentDetail(props: DetailProps<IClearance>) {
  const { store, selectTask: openTask, product, finishTask } = props;
  // Opening a task takes it to the step "viewed", but the lists hear of that only later. What the user types belongs to
  // the task's step, so the page uses the new step from the start: otherwise the first answers would be lost.
  const task = openTask && asViewed(openTask);
  // The page also stands in the managers' tools.
  const isInTools = useLocation().pathname.includes('tools');
  const editableTask = finishTask && task;
  const shelfAnswers = useShelfAnswers(editableTask);
  const [storedPhoto, setStoredPhoto] = useTaskDraft(editableTask, 'photo', NO_PHOTO);
  const photoField = usePhoto({
    draft: taskFormId(editableTask, 'photo'), // the picture itself, until it is stored
    folder: `taskLP/${task?.store}/`,
    ean: task?.ean,
    upload: 'at once',
    stored: storedPhoto.name,
    setStored: (name) => setStoredPhoto({ name }),
  });
  if (finishTask && photoField.camera) return photoField.camera;

  async function finishWithPhoto(closed: IClearance): Promise<boolean> {
    // From now on the service may have the photo's name, so the photo must stay.
    if (storedPhoto.name) await holdPhoto(storedPhoto.name);
    return finishTask?.(closed) ?? false;
  }

  const agingPrice = task?.aging_price || undefined;
  return (
    <AlertDetail
      {...props}
      title="Liquidação de Produtos"
      areaTag={isInTools ? 'Gestão' : 'Tarefa'}
      details={{
        stock: parseNumber(product?.stockInventory),
        unit: task?.unit,
        weightVariable: product?.weightVariable,
      }}
      notice={
        task?.is_repeated && (
          <XBox orientation="horizontal">
            <XTagState text="Reincidente" state="error" />
          </XBox>
        )
      }
      figures={[
        { label: 'Regular', value: number2Currency(parseNumber(product?.priceRegular)) },
        { label: 'Aging', value: number2Currency(agingPrice) },
      ]}
      dueNotice={
        task && isDueToday(task) ? <XAlert type="error" title="A tarefa vence hoje." /> : null
      }
      facts={({ origin, created }) => [origin, created]} // only these of the usual facts
      more={
        task && (
          <>
            <ClearanceTerms task={task} isWeighed={product?.weightVariable} />
            {/* Readers see it, too. Of their answers nothing is kept or sent. */}
            <ShelfProof photo={photoField} {...shelfAnswers} />
          </>
        )
      }
      question={
        task &&
        finishTask && (
          <FinishButton
            task={task}
            store={store?.Loja}
            answers={shelfAnswers.answers}
            photo={photoField}
            finishTask={finishWithPhoto}
          />
        )
      }
    />
  );
}
