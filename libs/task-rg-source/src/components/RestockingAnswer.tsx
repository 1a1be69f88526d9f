import { NumberField, scanProduct } from '@mobile/feature-kit';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { isWeighed } from '@mobile/platform';
import { useScanner } from '@mobile/scanner-module-source';
import { MotiveModal, useTaskDraft } from '@mobile/task-kind';
import { XAlert, XButton, XFooter } from '@team_tovi/kelpa';
import { useState } from 'react';
import { checkScannedProduct } from '../check-scanned-product';
import { RG_MOTIVE_LIST } from '../motives';
import type { IRestocking } from '../restocking';

interface RestockingAnswerProps {
  task: IRestocking;
  product?: IProduct;
  store?: Partial<IStore>;
  finishTask(answered: IRestocking): Promise<boolean>;
}

/** Zeros in front stay on screen as typed, but don't count. */
const BOXES_FORMAT = { maxWholeDigits: 6, maxDecimals: 0, keepsZeros: true };

/** How many boxes went to the shelf, proved by a scan of the product; or why none did. */
export function RestockingAnswer(props: RestockingAnswerProps) {
  const { task, product, store, finishTask } = props;
  const [boxes, setBoxes] = useTaskDraft(task, 'boxes', '');
  const [isReportingProblem, setIsReportingProblem] = useState(false);
  const scanner = useScanner();

  const scan = () =>
    scanProduct(scanner, {
      // Weighed goods have no bar code: their number may be typed.
      manual: isWeighed({ weightVariable: product?.weightVariable, unit: task.unit }),
      lookup: (code) => checkScannedProduct(task, code, store),
      // Closes the task while the scanner is still open; nothing reads what this gives. After a wrong product, of which
      // `lookup` has told the user, the scanner only leads back to the task.
      toData: (isRight) =>
        isRight && finishTask({ ...task, is_scanned: true, qtdy_replenished: Number(boxes) }),
    });
  return (
    <>
      <NumberField
        label="Quantidade de Caixas Reabastecidas"
        placeholder="Digite a quantidade de caixas"
        kind={BOXES_FORMAT}
        value={boxes}
        onChange={(typed) => setBoxes(typed)}
      />
      <XAlert type="success" icon="info-bold-filled">
        Informe a quantidade reabastecida, finalize a tarefa e escaneie o produto reabastecido
      </XAlert>
      <XFooter>
        {/* "0" is an answer, too. */}
        <XButton text="Finalizar" type="solid" size="xl" disabled={!boxes} onClick={scan} />
        <XButton
          text="Problema com o produto ?"
          type="clear"
          size="xl"
          onClick={() => setIsReportingProblem(true)}
        />
      </XFooter>
      <MotiveModal
        task={task}
        visible={isReportingProblem}
        setVisible={setIsReportingProblem}
        title="Algum problema com o produto ?"
        motives={RG_MOTIVE_LIST}
        allowsOwnText
        onConfirm={(motive) => finishTask({ ...task, ...motive, is_scanned: false })}
      />
    </>
  );
}
