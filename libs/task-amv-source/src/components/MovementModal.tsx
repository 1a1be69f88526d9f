import { fetchOnce } from '@mobile/feature-kit';
import {
  depositOptions,
  destinationOptions,
  fetchMotives,
  MAY_HAVE_ARRIVED_TEXT,
  type Motives,
  type MovementChoice,
  motiveOptions,
} from '@mobile/goods-movement';
import type { IDestinations } from '@mobile/ondra-br-common-components';
import { XAlert, XBox, XFormItem, XModal, XSelect } from '@team_tovi/kelpa';
import { useState } from 'react';
import { SelectModal } from './SelectModal';

interface MovementModalProps {
  visible: boolean;
  /** What is written off, and how much. */
  goods: string;
  /** An earlier movement got no answer: the ERP may have it. */
  mayHaveArrived: boolean;
  /** Missing while they are on their way. */
  destinations?: IDestinations;
  choice: MovementChoice;
  setChoice(choice: MovementChoice): void;
  onCreate(): void;
  onClose(): void;
}

type Field = keyof MovementChoice;

const LABELS: Record<Field, string> = {
  destination: 'Destino',
  deposit: 'Depósito',
  motive: 'Motivo',
};

/** Asks where the goods go and from which deposit. Some destinations also ask for a motive. */
export function MovementModal(props: MovementModalProps) {
  const { visible, goods, mayHaveArrived, destinations, choice, setChoice, onCreate, onClose } =
    props;
  /** The motives that the chosen destination asks for; without `motives` while they are on their way. */
  const [destinationMotives, setDestinationMotives] = useState<{
    destination: string;
    motives?: Motives;
  }>();
  const [openField, setOpenField] = useState<Field>();
  const motives = destinationMotives ? destinationMotives.motives : [];
  // Until the motives are there, one counts as needed.
  const needsMotive = motives === undefined || motives.length > 0;
  const options = {
    destination: destinationOptions(destinations?.ET_DESTINOS),
    deposit: depositOptions(destinations?.ET_DEPOSITOS),
    motive: motiveOptions(motives ?? []),
  };
  const areLoading = (field: Field) => (field === 'motive' ? !motives : !destinations);
  const getLoadingText = (field: Field) =>
    field === 'motive' ? 'Buscando motivos...' : 'Buscando destinos e depósitos...';

  async function choose(field: Field, value: string) {
    // A choice empties those below it.
    const newChoices: Record<Field, MovementChoice> = {
      destination: { destination: value, deposit: '', motive: '' },
      deposit: { ...choice, deposit: value, motive: '' },
      motive: { ...choice, motive: value },
    };
    setChoice(newChoices[field]);
    if (field !== 'destination') return;
    setDestinationMotives({ destination: value });
    // If they can't be loaded, the user is told, and the goods are written off without a motive.
    const motives =
      (await fetchOnce({ because: 'The goods are written off at once' }, (readFrom) =>
        fetchMotives(readFrom, value),
      )) ?? [];
    // The user may have chosen another destination meanwhile.
    setDestinationMotives((now) => (now?.destination === value ? { ...now, motives } : now));
  }
  return (
    <>
      <XModal
        visible={visible}
        title="Criar lançamento de QID"
        subtitle={goods}
        size="auto"
        actions={[
          {
            key: 'ok',
            text: 'Criar',
            type: 'solid',
            disabled: !choice.destination || !choice.deposit || (needsMotive && !choice.motive),
          },
          { key: 'nok', text: 'Voltar', type: 'outline' },
        ]}
        onActionClick={(key) => (key === 'ok' ? onCreate() : onClose())}
        onClose={onClose}
      >
        <XBox gap="m">
          {mayHaveArrived && (
            <XAlert type="warning" title="Um envio anterior ficou sem resposta">
              {MAY_HAVE_ARRIVED_TEXT}
            </XAlert>
          )}
          {(Object.keys(LABELS) as Field[]).map((field) => {
            const isNeeded = field !== 'motive' || needsMotive;
            return (
              <XFormItem key={field} label={LABELS[field]} required={isNeeded}>
                <XSelect
                  options={options[field]}
                  value={choice[field]}
                  placeholder={
                    areLoading(field)
                      ? getLoadingText(field)
                      : isNeeded
                        ? 'Selecione'
                        : 'Não necessário'
                  }
                  disabled={!isNeeded || areLoading(field)}
                  onClick={() => setOpenField(field)} // in place of the field's own list
                />
              </XFormItem>
            );
          })}
        </XBox>
      </XModal>
      {openField && (
        <SelectModal
          required
          title={LABELS[openField]}
          options={options[openField]}
          value={choice[openField]}
          onChange={(value) => choose(openField, value)}
          onClose={() => setOpenField(undefined)}
        />
      )}
    </>
  );
}
