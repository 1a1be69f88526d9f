/**
 * A stand-in for the house package with the single sign-on, the texts and the console. It also gives two classes of the
 * other house package, the sdk.
 */
export { RESTClient, WithBootedClient } from '@team_tovi/sdk';
export * from './authentication-client';
export * from './expr';
export * from './i18';
export * from './x-console';
