import { NO_ANSWER } from '@mobile/platform';
import { _translate } from '../texts';

interface Finish {
  message?: string;
  status: number;
}

/** What the service says of an accepted invoice, in words for the user where it says nothing itself. */
export function outcomeOf({ message, status }: Finish): string {
  if (status === NO_ANSWER) {
    return 'O serviço não respondeu. A contagem está guardada: busque a nota novamente.';
  }
  const isUnexplained = !message || message.startsWith('Request failed');
  return isUnexplained ? _translate('PHRASE_UNABLE_PROCESS_INVOICE') : message;
}
