/**
 * Older clients, for the features that still use the first version of a service: the checklists, the goods receipt and
 * the receiving protocol. Each has the same name as the newer client in the shared library.
 */
export { default as GoogleAnalytics } from './google-analytics';
export { default as GoogleCrashlytics } from './google-crashlytics';
export { default as StorageClient } from './storage-client';
