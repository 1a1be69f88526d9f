import { fetchOnce, notify, withOverlay } from '@mobile/feature-kit';
import { getMime, openFile } from '@mobile/platform';
import type { ITicketAttachment } from './ticket-records';
import * as tickets from './ticket-service';

async function download(number: number, filepath = ''): Promise<Blob> {
  const storedName = filepath.split('/').at(-1);
  if (!storedName) throw new Error('Caminho do arquivo inválido.');
  return withOverlay('Baixando...', () =>
    fetchOnce({ because: 'The file is opened at once, and not kept' }, (readFrom) =>
      readFrom(tickets).getDownload(number, storedName),
    ),
  );
}

const ERROR_SECONDS = 5;

/** Shows an attachment in the phone's viewer, or saves it from the browser. */
export async function downloadAndOpenFile(
  number: number,
  { filename = '', filepath }: ITicketAttachment,
): Promise<void> {
  try {
    const bytes = await download(number, filepath);
    if (bytes.size === 0) {
      notify('error', 'Arquivo inválido ou corrompido.', {
        placement: 'top',
        duration: ERROR_SECONDS,
      });
      return;
    }
    const type = getMime(filename.split('.').at(-1) ?? '');
    await openFile({ name: filename, bytes, type });
  } catch (error) {
    console.error('Erro ao efetuar download:', (error as Error).message);
    notify('error', 'Erro ao efetuar download');
  }
}
