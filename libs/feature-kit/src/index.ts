// What the features are built from: pages, lists and fields, drafts, and the calls to services.

export { askOnce, type Because, type From } from './ask';
export * from './ask-for-each';
export { useBack, useIsOnTop } from './back-button';
export * from './banners';
export * from './create-flow';
export * from './create-module';
export * from './create-state';
export * from './documents';
export {
  type FormId,
  type FormSubject,
  formDrafts,
  latePhotos,
  photoDrafts,
  unsettled,
} from './drafts/form-drafts';
export * from './drafts/kept-doubts';
export * from './drafts/use-draft';
export * from './endless-calls';
export * from './FileCard';
export * from './InfiniteList';
export * from './joined-modules';
export * from './LabelledValue';
export * from './LoadFailed';
export * from './latest';
export * from './lazy-component';
export * from './lookups';
export * from './MenuPage';
export * from './menu';
export * from './NumberField';
export * from './navigation';
export * from './notify';
export { OwnScroller } from './OwnScroller';
export * from './overlay';
export * from './photo/may-take-photos';
export { deletePhoto, holdPhoto, releasePhoto, storePhoto } from './photo/stored-photos';
export * from './photo/use-photo';
export * from './photo/use-stored-photo';
export * from './replaced-quantity';
export * from './requests';
export * from './run-batch';
export * from './SelectableRow';
export * from './tell-batch';
export * from './unsent/UnsentWorkPage';
export * from './unsent/unclear-sendings';
export * from './unsent/use-leave-with-store';
export * from './unsent/use-unsent-work';
export * from './use-answer';
export * from './use-complaint';
export * from './use-go-back-without';
export * from './use-is-drawn';
export * from './use-items-of-today';
export * from './use-leave-page';
export * from './use-look-up';
export * from './use-members';
export * from './use-preload';
export * from './use-renewal';
export * from './use-renewed';
export * from './use-selection';
export * from './VirtualList';
export * from './waking';
export * from './when-idle';
export * from './within';
export * from './write';
