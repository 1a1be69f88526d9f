import { useProfile } from '@mobile/my-profile-source';
import { XBody, XBox, XButton, XCheckbox, XHeader, XPage, XTextInput } from '@team_tovi/kelpa';
import { useState } from 'react';
import materialConsult, { type IProductFound } from '../../src';

const { fetch, DetailRow, TaskButtons } = materialConsult;

/** Looks a product up and offers every card for it. Plays another module, such as the price audit ("ADP"). */
export function HostPage() {
  const { store } = useProfile();
  const [code, setCode] = useState('');
  const [found, setFound] = useState<IProductFound>();
  const [isLabelChosenByUser, setLabelChosenByUser] = useState(false);
  const [requestedTask, setRequestedTask] = useState('');
  const [validity, setValidity] = useState<Date>();

  const search = async () =>
    setFound(
      await fetch({
        value: code,
        type: 'sku',
        store,
        params: { isManager: true, isAudit: true, fetchDizezuvu: true },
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
                validity={validity}
                setValidity={setValidity}
                setConfirmTaskModal={setRequestedTask}
                autoSelectLabel={!isLabelChosenByUser}
                showAE
                showAPC
                showTaskSAP
                showMinimumStock
                showMobile
              />
            </>
          )}
        </XBox>
      </XBody>
    </XPage>
  );
}
