export { RESTClient, WithBootedClient } from '@team_tovi/sdk';
export * from './authentication-client';
export * from './expr';
export * from './i18';
export * from './x-console';
