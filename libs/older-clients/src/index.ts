/**
 * Clients for the first versions of services, for the features that haven't left those. Each has the name of its
 * successor in the shared library.
 */
export { default as GoogleAnalytics } from './google-analytics';
export { default as GoogleCrashlytics } from './google-crashlytics';
export { default as StorageClient } from './storage-client';
