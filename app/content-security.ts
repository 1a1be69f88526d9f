import type { Plugin } from 'vite';

/**
 * What a built page may load and run. It can call the phone's plugins, so nothing but the app's own code may run in it.
 */
const POLICY = [
  "default-src 'self'",
  "connect-src 'self' https: wss: data: blob:",
  "img-src 'self' https: data: blob:",
  "style-src 'self' 'unsafe-inline'",
  "worker-src 'self' blob:",
  "object-src 'none'",
  "frame-src 'none'",
  "base-uri 'self'",
  "form-action 'none'",
];

/** Only for built pages: while the app is being written, Vite puts scripts of its own into them. */
export const contentSecurity = (): Plugin => ({
  name: 'content-security',
  apply: 'build',
  transformIndexHtml: () => [
    {
      tag: 'meta',
      attrs: { 'http-equiv': 'Content-Security-Policy', content: POLICY.join('; ') },
      injectTo: 'head-prepend',
    },
  ],
});
