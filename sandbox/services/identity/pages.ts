import type { Person } from '../../group/people';

interface PersonLink extends Person {
  store: string;
  link: string;
}

const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (char) => `&#${char.charCodeAt(0)};`);

const initials = (name: string) =>
  name
    .split(' ')
    .map(([first]) => first)
    .join('');

const createPage = (title: string, body: string) => `<!doctype html>
<html lang="pt-BR">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<link rel="icon" href="data:,">
<style>
  * { box-sizing: border-box; margin: 0 }
  body {
    font: 16px/1.4 "Open Sans", system-ui, sans-serif; color: #111418; background: #fff;
    max-width: 560px; margin: 0 auto; padding: 28px 16px 40px;
  }
  h1 { font-size: 24px; line-height: 1.25 }
  header p { color: #4a525c; margin: 4px 0 24px }
  ul { list-style: none; padding: 0; display: grid; gap: 12px }
  a {
    display: grid; grid-template-columns: 44px 1fr auto; gap: 2px 14px; align-items: center;
    padding: 14px; border: 1px solid #e3e6ea; border-radius: 16px; color: inherit;
    text-decoration: none; box-shadow: 0 1px 2px #1114180f;
  }
  a:hover { background: #f4f5f7 }
  a:focus-visible { outline: 3px solid #2447d6; outline-offset: 2px }
  .initials {
    width: 44px; height: 44px; border-radius: 50%; grid-row: span 2; font-size: 15px;
    display: grid; place-items: center; background: #e9edfc; color: #2447d6; font-weight: 600;
  }
  small { font-size: 13px; color: #4a525c; grid-column: 2 / 4; line-height: 1.5 }
  .store { font-size: 13px; color: #4a525c; white-space: nowrap }
</style>
</head>
<body>${body}</body>
</html>`;

export const signInPage = (people: PersonLink[]) =>
  createPage(
    'Entrar · Murvanel',
    `<header><h1>Quem está entrando?</h1><p>Escolha uma pessoa para entrar no aplicativo.</p></header>
    <ul>${people
      .map(
        ({ name, title, hint, store, link }) => `<li><a href="${escapeHtml(link)}">
          <span class="initials" aria-hidden="true">${initials(name)}</span>
          <strong>${name}</strong>
          <span class="store">${store}</span>
          <small>${title}<br>${hint}</small>
        </a></li>`,
      )
      .join('')}</ul>`,
  );

/**
 * Hands the token to the window that asked for it; only a page of this server listens there. The app takes a message
 * only if it names this server as its `origin`, too.
 */
export const callbackPage = createPage(
  'Entrando · Murvanel',
  `<header><h1>Tudo certo!</h1><p>Voltando para o aplicativo…</p></header>
  <script>
    const token = Object.fromEntries(new URLSearchParams(location.hash.slice(1)));
    if (token.access_token) opener?.postMessage({ origin: location.origin, ...token }, '*');
  </script>`,
);
