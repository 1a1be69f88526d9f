import { isDocument, parseDocument } from '@mobile/feature-kit';
import { XFormItem, XTextInput } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import type { Receiver } from './register-exit';

/** A wrong document is marked after this pause. Nobody is corrected while typing. */
const DEBOUNCE_MS = 1000;

interface ReceiverFormProps {
  receiver: Receiver;
  onChange(part: Partial<Receiver>): void;
}

export function ReceiverForm({ receiver, onChange }: ReceiverFormProps) {
  const { name, document } = receiver;
  const [isValid, setValid] = useState(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: typing the name puts the check off, too
  useEffect(() => {
    const timer = setTimeout(() => setValid(!document || isDocument(document)), DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [name, document]);

  const handleDocumentChange = (typed: string) => {
    const document = parseDocument(typed);
    if (document !== undefined) onChange({ document }); // else it is too long: the field stays as it is
  };
  return (
    <>
      <XFormItem label="Nome do cliente">
        <XTextInput
          placeholder="Digite o nome do cliente"
          value={name}
          onChange={({ target }) => onChange({ name: target.value })}
        />
      </XFormItem>
      <XFormItem
        label="CPF ou CNPJ do cliente"
        error={isValid ? undefined : 'Por favor, insira um dado válido'}
      >
        <XTextInput
          size="l"
          inputMode="numeric"
          placeholder="Digite o CPF ou CNPJ do cliente"
          value={document}
          onChange={({ target }) => handleDocumentChange(target.value)}
        />
      </XFormItem>
    </>
  );
}
