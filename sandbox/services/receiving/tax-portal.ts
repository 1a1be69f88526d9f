import { htmlPage } from '../../server/responses';
import type { Service } from '../../server/service';

const escapeHtml = (text: unknown) =>
  String(text).replace(/[<&]/g, (it) => `&#${it.charCodeAt(0)};`);

/** Another system's page, to which the app hands invoices over. It shows what it was given. */
export const taxPortal: Service = {
  base: '/svc/portal',
  pagesAndFiles: {
    'GET /': ({ query }) => {
      const items = Object.entries(query).map(
        ([name, value]) => `<li>${escapeHtml(name)}: ${escapeHtml(value)}`,
      );
      return htmlPage(
        `<!doctype html><title>Portal Tributário</title><h1>Portal Tributário</h1>${items.join('')}`,
      );
    },
  },
};
