import { notify } from '@mobile/feature-kit';

/** Tells the user when the device is full, and gives whether it had room. */
export const keepOnDevice = (write: Promise<unknown>): Promise<boolean> =>
  write.then(
    () => true,
    () => {
      notify(
        'error',
        'Este aparelho está sem espaço para guardar a contagem. Não feche o aplicativo antes de finalizar.',
      );
      return false;
    },
  );
