// What the features are built from: pages, lists and fields, drafts, and the calls to services.

export { useBackButton, useIsVisible } from './back-button';
export * from './banners';
export * from './create-flow';
export * from './create-module';
export * from './create-shared-state';
export * from './documents';
export {
  type FormId,
  type FormSubject,
  formDrafts,
  pendingPhotos,
  pendingWork,
  photoDrafts,
} from './drafts/form-drafts';
export * from './drafts/stored-pending-writes';
export * from './drafts/use-draft';
export * from './FileCard';
export { fetchOnce, type ReadFrom } from './fetch-once';
export * from './hanging-calls';
export * from './InfiniteList';
export * from './LabelledValue';
export * from './LoadFailed';
export * from './lazy-component';
export * from './lookups';
export * from './MenuPage';
export * from './menu';
export * from './module-registry';
export * from './NumberField';
export * from './navigation';
export * from './notify';
export * from './notify-batch';
export * from './overlay';
export * from './photo/ensure-camera-permission';
export { deletePhoto, holdPhoto, releasePhoto, storePhoto } from './photo/stored-photos';
export * from './photo/use-photo';
export * from './photo/use-photo-library';
export * from './photo/use-stored-photo';
export * from './quantity-change-text';
export { RestoreScroll } from './RestoreScroll';
export * from './requests';
export * from './run-batch';
export { ScrollArea } from './ScrollArea';
export * from './SelectableRow';
export * from './take-latest';
export * from './unsent/possibly-sent-work';
export * from './unsent/UnsentWorkPage';
export * from './unsent/use-unsent-work';
export * from './use-auto-refresh';
export * from './use-error-notice';
export * from './use-fetch';
export * from './use-go-back-if-missing';
export * from './use-has-painted';
export * from './use-items-of-today';
export * from './use-lazy-fetch';
export * from './use-leave-page';
export * from './use-preload';
export * from './use-readonly-context';
export * from './use-refreshed';
export * from './use-selection';
export * from './use-shared-state';
export * from './VirtualList';
export * from './wake-provider';
export * from './when-idle';
export * from './with-timeout';
export * from './write';
