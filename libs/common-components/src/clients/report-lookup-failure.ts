import { Api } from '@team_tovi/kelpa';
import type { HandleFetchError, IProductCode } from './records';

export interface ILookupFailure {
  title: string;
  description: string;
  /** Without it the snackbar shows the description. */
  inSnackbar?: string;
}

export function reportLookupFailure(
  code: IProductCode,
  { title, description, inSnackbar = description }: ILookupFailure,
  handleError?: HandleFetchError,
): void {
  if (handleError) handleError({ type: code.type, value: code.value, title, description });
  else Api.snackbar.error({ text: inSnackbar, closable: true, duration: 5 });
}
