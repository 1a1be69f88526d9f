import type { Plugin } from 'vite';

/** What Ionic makes its components with. The makers do nothing else: a component that nobody uses can go. */
export const componentMakers = [
  'createComponent',
  'createReactComponent',
  'createRoutingComponent',
  'createInlineOverlayComponent',
  'createForwardRef',
  'proxyCustomElement',
  'memo',
];

const members = /\bReact\.(Component|PureComponent|memo)\b/g;

/**
 * Reading a member of `React` counts as work that must be done, so that every class which extends one stays in the
 * bundle with all that it draws: tabs, icons, buttons. What is imported by name doesn't.
 */
export const shakableIonic = (): Plugin => ({
  name: 'shakable-ionic',
  apply: 'build',
  transform: {
    filter: { id: /\/@ionic\/react\/dist\/index\.js$/ },
    handler: (code) => ({
      code: `import { Component, PureComponent, memo } from 'react'; ${code.replace(members, '$1')}`,
      map: null,
    }),
  },
});
