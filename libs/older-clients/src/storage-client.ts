import type { IUpload } from '@mobile/ondra-br-common-components';
import {
  defineClient,
  type HttpAnswer,
  type HttpError,
  type ReadPermit,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';

const service = defineClient({
  baseUrl: secrets.REACT_APP_STORAGE_API,
  auth: 'bearer',
  via: 'bare',
  timeoutSeconds: 60,
});

/** Only answers need this header. It stays for a service that may look for it. */
const sending = (body: object) => ({ body, headers: { 'Access-Control-Allow-Origin': '*' } });

/** The answer's body, or undefined after a failure: the body of an error must not be taken for an address. */
async function bodyOrNothing(call: Promise<HttpAnswer>) {
  try {
    return (await call).data;
  } catch (error) {
    const { message, response } = error as HttpError;
    console.error(message, response?.data);
  }
}

/** The photos of the checklists, which lie at the first version of the storage service. */
export default {
  /** Nothing in this app calls it: the checklist service stores new photos. */
  upload(this: WritePermit, file: IUpload): Promise<{ name: string } | undefined> {
    return bodyOrNothing(service.post(this, '/v1/upload', sending(file)));
  },

  /** The address at which the file can be shown. What `expireMax` does, only the service knows. */
  getFileURL(this: ReadPermit, filename: string, expireMax = false): Promise<string | undefined> {
    return bodyOrNothing(service.postQuery(this, '/v1/download', sending({ filename, expireMax })));
  },

  /** An empty list after a failure. */
  async getAllFileURL(this: ReadPermit, items: string[]): Promise<string[]> {
    return (
      (await bodyOrNothing(service.postQuery(this, '/v1/download-list', sending({ items })))) ?? []
    );
  },

  /** Throws when it has failed, so that the caller can try again later. */
  async delete(this: WritePermit, filename: string) {
    return (await service.post(this, '/v1/delete', sending({ filename }))).data;
  },
};
