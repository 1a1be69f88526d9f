import { notify, withOverlay } from '@mobile/feature-kit';
import { getMime, openFile } from '@mobile/platform';
import type { ITicketAttachment } from './ticket-records';
import { getDownload } from './ticket-service';

async function download(number: number, { filename = '', filepath = '' }: ITicketAttachment) {
  const storedName = filepath.split('/').at(-1);
  if (!storedName) throw new Error('Caminho do arquivo inválido.');
  const bytes = await getDownload(number, storedName);
  if (bytes.size === 0) {
    notify('error', 'Arquivo inválido ou corrompido.', { placement: 'top', duration: 5 });
    return;
  }
  const type = getMime(filename.split('.').at(-1) ?? '');
  await openFile({ name: filename, bytes, type });
}

/** Shows an attachment in the phone's viewer, or saves it from the browser. */
export const downloadAndOpenFile = (number: number, attachment: ITicketAttachment) =>
  withOverlay('Baixando...', async () => {
    try {
      await download(number, attachment);
    } catch (error) {
      console.error('Erro ao efetuar download:', (error as Error).message);
      notify('error', 'Erro ao efetuar download');
    }
  });
