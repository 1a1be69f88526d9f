import { HttpError, RawResponse } from '../server/responses';
import type { Routes, Service, ServiceRequest } from '../server/service';
import { perWorld, type World } from '../server/world';

interface StoredFile {
  type: string;
  bytes: Buffer;
}

const files = perWorld(() => new Map<string, StoredFile>());

const getFileUrl = (world: World, name: string) =>
  `${world.url}/svc/storage/file/${encodeURIComponent(name)}`;

export function storeFile(world: World, name: string, bytes: Buffer, type = 'image/png'): string {
  files(world).set(name, { type, bytes });
  return name;
}

function upload(request: ServiceRequest) {
  const { file, filepath = '', filename, extension = 'png' } = request.body;
  if (!file) throw new HttpError(400, { message: 'file is required' });
  const folder = String(filepath).replace(/^\/+|\/+$/g, '');
  const name = `${filename || files(request.world).size + 1}.${extension}`;
  // A data URL, or plain Base64 text.
  const [, type, content = file] = /^data:([^;,]+);base64,(.*)$/s.exec(file) ?? [];
  const bytes = Buffer.from(content, 'base64');
  return { name: storeFile(request.world, folder ? `${folder}/${name}` : name, bytes, type) };
}

const routes: Routes = {
  'POST /upload': upload,
  // The address comes as plain text, not as JSON.
  'POST /download': ({ world, body }) =>
    new RawResponse(getFileUrl(world, body.filename), 'text/plain'),
  'POST /download-list': ({ world, body }) =>
    body.items.map((name: string) => getFileUrl(world, name)),
  'POST /delete': ({ world, body }) => {
    if (!files(world).delete(body.filename))
      throw new HttpError(404, { message: 'File not found' });
    return { deleted: true };
  },
};

/** The service has two versions with the same calls. */
const versions = Object.fromEntries(
  Object.entries(routes).flatMap(([route, answer]) =>
    ['/v1', '/v2'].map((version) => [route.replace(' ', ` ${version}`), answer]),
  ),
) as Routes;

/** Photos and other files that the app keeps for good. */
export const storage: Service = {
  base: '/svc/storage',
  pagesAndFiles: {
    'GET /file/:name': ({ world, params }) => {
      const file = files(world).get(params.name ?? '');
      if (!file) throw new HttpError(404, { message: 'File not found' });
      return new RawResponse(file.bytes, file.type);
    },
  },
  withToken: versions,
};
