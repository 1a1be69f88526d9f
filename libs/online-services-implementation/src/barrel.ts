/**
 * The module's parts under the names that the sales modules share, for others who build on them: in this app nothing
 * comes through here, and what only this file leads to is there for them alone.
 */
export * as Api from './barrel/api';
export * as Client from './barrel/client';
export * as Components from './barrel/components';
export * as Interfaces from './barrel/interfaces';
export * as MainContext from './barrel/main-context';
export * as Pages from './barrel/pages';
export * as Utils from './barrel/utils';
export * as Fetch from './data-sets/hooks';
export { default as Routes } from './Flow';
