import { FieldValidation } from '@mobile/ondra-br-common-components';

/** Why a text is no invoice's access key, in words for the user; nothing when it may be one. */
export function objectionToKey(key: string): string | undefined {
  if (key.length !== 44) {
    return 'Chave de acesso inválida. A chave de acesso deve ter 44 dígitos.';
  }
  if (!FieldValidation.onlyNumbers(key)) {
    return 'Chave de acesso inválida. A chave deve conter apenas números';
  }
  return undefined;
}
