import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { ModalJustifyRadioSelectOne, ModalRadioSelectOne } from '../src';

const ORDERS = [
  { label: 'Mais recentes', value: 'newest' },
  { label: 'Maior valor', value: 'largest' },
];
const MOTIVES = ['Preço divergente da etiqueta', 'Produto mal posicionado'];

/** The dialogs that ask for one of several options, each with what was chosen beside its button. */
export default function Dialogs() {
  return (
    <>
      <h2>ModalRadioSelectOne</h2>
      <Order name="Ordenar" />
      <Order name="Ordenar e guardar" confirmButtom />
      <Order name="Ordenar com motivo" confirmButtom showTextArea textAreaMandatory />

      <h2>ModalJustifyRadioSelectOne</h2>
      <Reason />
    </>
  );
}

interface OrderProps {
  name: string;
  confirmButtom?: boolean;
  showTextArea?: boolean;
  textAreaMandatory?: boolean;
}

function Order({ name, confirmButtom, showTextArea, textAreaMandatory }: OrderProps) {
  const [isOpen, setOpen] = useState(false);
  const [order, setOrder] = useState<string>();
  return (
    <>
      <XButton text={name} type="outline" onClick={() => setOpen(true)} />
      <output aria-label={name}>{order}</output>
      <ModalRadioSelectOne
        title="Ordenar por"
        visible={isOpen}
        onClose={() => setOpen(false)}
        onConfirm={() => setOpen(false)}
        options={ORDERS}
        selected={order}
        onChange={setOrder}
        confirmButtom={confirmButtom}
        showTextArea={showTextArea}
        textAreaLabel="Motivo"
        textAreaMandatory={textAreaMandatory}
      />
    </>
  );
}

function Reason() {
  const [isOpen, setOpen] = useState(false);
  const [motive, setMotive] = useState<number>();
  const [text, setText] = useState<string>();
  const [sent, setSent] = useState<string[]>([]);
  const send = async () => {
    await new Promise((done) => setTimeout(done, 300));
    setSent((all) => [...all, motive === undefined ? 'nada' : (MOTIVES[motive] ?? `${text}`)]);
  };
  return (
    <>
      <XButton text="Rejeitar" type="outline" onClick={() => setOpen(true)} />
      <output aria-label="Enviados">{sent.join(', ')}</output>
      <ModalJustifyRadioSelectOne
        showModal={isOpen}
        setShowModal={setOpen}
        listOfMotives={MOTIVES}
        manualInputLabelOption="Outro motivo"
        motiveSelected={motive}
        setMotiveSelected={setMotive}
        typeMotive={text}
        setTypeMotive={setText}
        handleAction={send}
        title="Qual é o motivo?"
        subtitle="O produto está na gôndola, mas não vendeu."
        optionsLabel="Selecione o motivo:"
        confirmButtonLabel="Confirmar"
      />
    </>
  );
}
