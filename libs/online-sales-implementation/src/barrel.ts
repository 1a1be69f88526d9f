/**
 * The module's parts for other apps, under the names that these know. Nothing in this app imports this file. Code that
 * only this file leads to is for those apps, not left over.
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
