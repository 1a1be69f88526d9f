import { NumberField, scanProduct } from '@mobile/feature-kit';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { isWeighed } from '@mobile/platform';
import { useScanner } from '@mobile/scanner-module-source';
import { MotiveModal, useTaskDraft } from '@mobile/task-kind';
import { XAlert, XButton, XFooter } from '@team_tovi/kelpa';
import { useState } from 'react';
import { isTasksProduct } from '../is-tasks-product';
import { RG_MOTIVE_LIST } from '../motives';
import type { IRestocking } from '../restocking';

interface RestockingAnswerProps {
  task: IRestocking;
  product?: IProduct;
  store?: Partial<IStore>;
  close(answered: IRestocking): Promise<boolean>;
}

/** At most six digits without decimals. Zeros in front stay as they were typed. */
const BOXES = { whole: 6, decimals: 0, keepsZeros: true };

/** How many boxes went to the shelf, proved by a scan of the product; or why none did. */
export function RestockingAnswer(props: RestockingAnswerProps) {
  const { task, product, store, close } = props;
  const [boxes, setBoxes] = useTaskDraft(task, 'boxes', '');
  const [isAsking, setIsAsking] = useState(false);
  const scanner = useScanner();

  const scan = () =>
    scanProduct(scanner, {
      // Weighed goods have no bar code on them: their number may be typed.
      manual: isWeighed({ weightVariable: product?.weightVariable, unit: task.unit }),
      lookup: (code) => isTasksProduct(task, code, store),
      toData: (isRight) =>
        isRight && close({ ...task, is_scanned: true, qtdy_replenished: Number(boxes) }),
    });
  return (
    <>
      <NumberField
        label="Quantidade de Caixas Reabastecidas"
        placeholder="Digite a quantidade de caixas"
        kind={BOXES}
        value={boxes}
        onChange={(typed) => setBoxes(typed)}
      />
      <XAlert type="success" icon="info-bold-filled">
        Informe a quantidade reabastecida, finalize a tarefa e escaneie o produto reabastecido
      </XAlert>
      <XFooter>
        <XButton text="Finalizar" type="solid" size="xl" disabled={!boxes} onClick={scan} />
        <XButton
          text="Problema com o produto ?"
          type="clear"
          size="xl"
          onClick={() => setIsAsking(true)}
        />
      </XFooter>
      <MotiveModal
        task={task}
        visible={isAsking}
        setVisible={setIsAsking}
        title="Algum problema com o produto ?"
        motives={RG_MOTIVE_LIST}
        allowsOwnText
        onConfirm={(motive) => close({ ...task, ...motive, is_scanned: false })}
      />
    </>
  );
}
