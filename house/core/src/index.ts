/**
 * A stand-in for the house package with the single sign-on, the texts, a logger (`XConsole`), and `Expr`, which runs
 * something on one platform alone. It also gives two classes of the other house package, the sdk.
 */
export { RESTClient, WithBootedClient } from '@team_tovi/sdk';
export * from './authentication-client';
export * from './expr';
export * from './i18';
export * from './x-console';
