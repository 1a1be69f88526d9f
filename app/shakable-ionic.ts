import type { Plugin } from 'vite';

/**
 * The functions by which Ionic makes its components. They do nothing else, so the bundler may leave out a component
 * that nobody uses.
 */
export const componentFactories = [
  'createComponent',
  'createReactComponent',
  'createRoutingComponent',
  'createInlineOverlayComponent',
  'createForwardRef',
  'proxyCustomElement',
  'memo',
];

const REACT_MEMBERS = /\bReact\.(Component|PureComponent|memo)\b/g;

/**
 * Lets the bundler leave out the components of Ionic that the app doesn't use. By itself, the bundler keeps every class
 * that extends `React.Component`, with all that the class draws: it takes reading a member of `React` for work that
 * must be done, but not a member that is imported by name.
 */
export const shakableIonic = (): Plugin => ({
  name: 'shakable-ionic',
  apply: 'build',
  transform: {
    filter: { id: /\/@ionic\/react\/dist\/index\.js$/ },
    handler: (code) => ({
      code: `import { Component, PureComponent, memo } from 'react'; ${code.replace(REACT_MEMBERS, '$1')}`,
      map: null,
    }),
  },
});
