/**
 * Clients for the first versions of services, for the features that haven't left those. Each has the name of its
 * successor in the shared library.
 */
export { default as StorageClient } from './storage-client';
