import type { IUpload } from '@mobile/ondra-br-common-components';
import { defineClient, type HttpAnswer, type HttpError } from '@mobile/platform';
import secrets from '@mobile/secrets';

const service = defineClient({
  base: secrets.REACT_APP_STORAGE_API,
  auth: 'bearer',
  via: 'bare',
  timeout: 60,
});

const post = (path: string, body: object): Promise<HttpAnswer> =>
  service.post(path, { body, headers: { 'Access-Control-Allow-Origin': '*' } });

/** The answer's body; after a failure nothing, for an error body is no address. */
async function bodyOrNothing(call: Promise<HttpAnswer>) {
  try {
    return (await call).data;
  } catch (error) {
    const { message, response } = error as HttpError;
    console.error(message, response?.data);
  }
}

/** Photos of the checklists, from the storage service's first version. */
export default {
  /** No photo of this app is sent to it any more: it is there for others. */
  upload: (file: IUpload): Promise<{ name: string } | undefined> =>
    bodyOrNothing(post('/v1/upload', file)),

  /** The address at which the file can be shown. */
  getFileURL: (filename: string, expireMax = false): Promise<string | undefined> =>
    bodyOrNothing(post('/v1/download', { filename, expireMax })),

  getAllFileURL: async (items: string[]): Promise<string[]> =>
    (await bodyOrNothing(post('/v1/download-list', { items }))) ?? [],

  /** Raises when it failed, so that callers can keep the name and try again. */
  delete: async (filename: string) => (await post('/v1/delete', { filename })).data,
};
