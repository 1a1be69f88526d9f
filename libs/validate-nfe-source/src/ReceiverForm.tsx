import { validarCNPJ, validarCPF } from '@mobile/ondra-br-common-components';
import { XFormItem, XTextInput } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import type { Receiver } from './register-exit';

const LONGEST_DOCUMENT = 14;
/** Whoever is still typing needs no correction. */
const PAUSE = 1000;

export const isDocument = (digits: string): boolean => validarCNPJ(digits) || validarCPF(digits);

interface ReceiverFormProps {
  receiver: Receiver;
  change(part: Partial<Receiver>): void;
}

export function ReceiverForm({ receiver, change }: ReceiverFormProps) {
  const { name, document } = receiver;
  const [isValid, setValid] = useState(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: typing the name goes on typing
  useEffect(() => {
    const timer = setTimeout(() => setValid(!document || isDocument(document)), PAUSE);
    return () => clearTimeout(timer);
  }, [name, document]);

  const typeDocument = (text: string) => {
    const digits = text.replace(/\D/g, '');
    if (digits.length <= LONGEST_DOCUMENT) change({ document: digits });
  };
  return (
    <>
      <XFormItem label="Nome do cliente">
        <XTextInput
          placeholder="Digite o nome do cliente"
          value={name}
          onChange={({ target }) => change({ name: target.value })}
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
          onChange={({ target }) => typeDocument(target.value)}
        />
      </XFormItem>
    </>
  );
}
