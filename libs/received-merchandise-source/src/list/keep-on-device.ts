import { notify } from '@mobile/feature-kit';

/**
 * Nobody waits for the device to write, but whoever counts on has to know when it has no room. Gives whether it had
 * some.
 */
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
