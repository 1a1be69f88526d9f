import { fetchOnce, notify, withOverlay } from '@mobile/feature-kit';
import { getMime, type HttpAnswer, openFile, type ReadPermit } from '@mobile/platform';
import { textOf } from '../rules/formats';
import { localize } from '../texts/localize';

export interface ApprovalAttachment {
  fileId?: unknown;
  fileName?: unknown;
  /** Its extension, such as "pdf". */
  fileMime?: unknown;
}

interface FileSource {
  /** Orders have none. Throws when the call fails. */
  getFileStream?(this: ReadPermit, fileId: unknown): Promise<HttpAnswer>;
}

const ERROR_SECONDS = 5;

export async function openAttachment(
  { fileId, fileName, fileMime }: ApprovalAttachment,
  source: FileSource,
): Promise<void> {
  const fail = (text: string) =>
    notify('error', text, { placement: 'top', closable: true, duration: ERROR_SECONDS });
  const type = getMime(textOf(fileMime));
  if (!type) return fail(localize('ERROR_MIME'));
  try {
    await withOverlay(localize('LOADING'), async () => {
      const content = await fetchOnce(
        { because: 'The file is opened at once, and not kept' },
        (readFrom) => readFrom(source).getFileStream?.(fileId),
      );
      // The service sends a file as a record with the list of its bytes in `data`.
      const bytes = Uint8Array.from(Array.isArray(content?.data?.data) ? content.data.data : []);
      if (!bytes.length) fail(localize('ERROR_0_BYTE'));
      else await openFile({ name: textOf(fileName), bytes, type });
    });
  } catch (error) {
    console.error(`Error when try download a archive: ${(error as Error).message}`);
    fail(localize('ERROR_OPEN_FILE'));
  }
}
