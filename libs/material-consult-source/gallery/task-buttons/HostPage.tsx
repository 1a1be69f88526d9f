import { useProfile } from '@mobile/my-profile-source';
import { XBody, XBox, XButton, XCheckbox, XHeader, XPage, XTextInput } from '@team_tovi/kelpa';
import { useState } from 'react';
import materialConsult, { type IProductFound } from '../../src';

const { fetch: lookUp, DetailRow, TaskButtons } = materialConsult;

/** Looks a product up and offers every card for it, like another module, such as the price audit ("ADP"). */
export function HostPage() {
  const { store } = useProfile();
  const [code, setCode] = useState('');
  const [found, setFound] = useState<IProductFound>();
  const [isLabelChosenByUser, setLabelChosenByUser] = useState(false);
  const [requestedTask, setRequestedTask] = useState('');
  const [expiryDate, setExpiryDate] = useState<Date>();

  const search = async () =>
    setFound(
      await lookUp({
        value: code,
        type: 'sku',
        store,
        // With the tills' price (`fetchDizezuvu`), and without a usage event (`isAudit`).
        params: { isAudit: true, fetchDizezuvu: true },
      }),
    );
  return (
    <XPage>
      <XHeader title="Produto de outro módulo" />
      <XBody>
        <XBox gap="m">
          <XTextInput
            placeholder="Código SKU"
            value={code}
            onChange={(event) => setCode(event.currentTarget.value)}
          />
          <XCheckbox
            label="Escolher o tipo de etiqueta"
            checked={isLabelChosenByUser}
            onChange={setLabelChosenByUser}
          />
          <XButton text="Consultar" onClick={search} />
          {found?.product && (
            <>
              <div>
                <DetailRow label="Produto" value={found.product.longName} />
                <DetailRow label="Pedido" value={requestedTask} />
              </div>
              <TaskButtons
                {...found}
                originPage="ADP"
                validity={expiryDate}
                setValidity={setExpiryDate}
                // A real module asks the user to confirm the task.
                setConfirmTaskModal={setRequestedTask}
                autoSelectLabel={!isLabelChosenByUser}
                showAE
                showAPC
                showTaskSAP
                showMinimumStock
                // The button for printing on a mobile printer.
                showMobile
              />
            </>
          )}
        </XBox>
      </XBody>
    </XPage>
  );
}
