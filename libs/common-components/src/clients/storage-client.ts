import {
  defineClient,
  type IHttpResult,
  type ReadPermit,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';

export interface IUpload {
  /** Such as "jpeg". `filename` goes without it. */
  extension: string;
  /** A data URL. */
  file: string;
  /** The folder, ending in "/". */
  filepath: string;
  filename: string;
}

const service = defineClient({
  baseUrl: secrets.REACT_APP_STORAGE_API,
  auth: 'bearer',
  via: 'shared',
});

/** Photos that belong to tasks. A file is known by the name that its upload gave. */
export default {
  upload(this: WritePermit, file: IUpload): Promise<IHttpResult<{ name: string }>> {
    return service.post(this, '/v2/upload', { body: file });
  },

  /** The address at which the file can be shown. What `expireMax` does, only the service knows. */
  getFileURL(this: ReadPermit, filename: string, expireMax = false): Promise<IHttpResult<string>> {
    return service.postQuery(this, '/v2/download', { body: { filename, expireMax } });
  },

  getAllFileURL(this: ReadPermit, items: string[]): Promise<IHttpResult<string[]>> {
    return service.postQuery(this, '/v2/download-list', { body: { items } });
  },

  delete(this: WritePermit, filename: string) {
    return service.post(this, '/v2/delete', { body: { filename } });
  },
};
