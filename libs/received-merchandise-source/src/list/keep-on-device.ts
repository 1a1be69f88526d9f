import { notify } from '@mobile/feature-kit';

/** Nobody waits for the device to write, but whoever counts on has to know when it has no room. */
export function keepOnDevice(write: Promise<unknown>): void {
  write.catch(() =>
    notify(
      'error',
      'Este aparelho está sem espaço para guardar a contagem. Não feche o aplicativo antes de finalizar.',
    ),
  );
}
