/** What the kinds of tasks are made of. `submit…` tells the user how it went, `write…` only sends. */

export { closedText } from './completion/closed-text';
export type { FollowUp } from './completion/completion';
export { followUpProduct } from './completion/follow-up-product';
export { hasStockAndLabelTasks, LABEL_BY_HAND_TEXT } from './completion/has-stock-and-label-tasks';
export { canChangePrice } from './completion/price-change';
export { restockTaskFrom } from './completion/restock-task-from';
export { AlertDetail } from './detail/AlertDetail';
export type { DetailProps } from './detail/detail-props';
export { type Fact, FactLines, Facts } from './detail/Facts';
export { FigureCards } from './detail/FigureCards';
export {
  lastReceiptDate,
  longReceiptText,
  receiptFact,
  receiptLine,
  receivedAmount,
  shortReceiptText,
} from './detail/last-receipt';
export { MotiveModal, OWN_MOTIVE } from './detail/MotiveModal';
export { ProductFailed } from './detail/ProductFailed';
export {
  belowOneUnitTag,
  isOnPromotion,
  productTags,
  restockReason,
  soldOutTag,
} from './detail/product-facts';
export { ReservedSpace } from './detail/ReservedSpace';
export { ShelfQuestion } from './detail/ShelfQuestion';
export { scrollIntoView } from './detail/scroll-into-view';
export { type IUndelivered, onlineVisitsFact } from './detail/undelivered';
export { taskFormId, usePendingTaskWork, useTaskDraft } from './drafts/task-drafts';
export { TaskFilter } from './filter/TaskFilter';
export { type NewTask, type RaiseOutcome, raiseTask } from './follow-ups/raise-task';
export { sendKeptFollowUps } from './follow-ups/send-kept-follow-ups';
export { createTaskKind } from './kind/create-task-kind';
export type { ChannelListProps, OpenedTask } from './kind/task-kind-settings';
export { useCurrentArea } from './kind/use-current-area';
export { useLiveTask } from './kind/use-live-task';
export { useStableValue } from './kind/use-stable-value';
export { useTaskList } from './kind/use-task-list';
export { type ProductLookup, useTaskProduct } from './kind/use-task-product';
export { EmptyList } from './lists/EmptyList';
export { ListFilter } from './lists/ListFilter';
export type { ListPageProps } from './lists/list-state';
export type { MissingTasks } from './lists/missing-tasks';
export { NothingPending } from './lists/NothingPending';
export { ProductList } from './lists/ProductList';
export { SectionCards } from './lists/SectionCards';
export { SectionList } from './lists/SectionList';
export { TaskRows } from './lists/TaskRows';
export { TodaysAdjustmentDeadline } from './lists/TodaysAdjustmentDeadline';
export { textTags } from './lists/text-tags';
export { useAreaName } from './lists/use-area-name';
export { useRefreshListsOnOpen } from './lists/use-refresh-lists-on-open';
export { WITHOUT_CURVE } from './lists/without-curve';
export type { ListRules } from './rules/arrange-tasks';
export type { Conditions } from './rules/filter-conditions';
export * from './rules/filter-groups';
export * from './rules/filter-tasks';
export { hasPriceType } from './rules/price-types';
export * from './rules/read-prop';
export * from './rules/sections';
export * from './rules/sort-tasks';
export { WHOLESALE_ROLE_AT_STEP, WHOLESALE_ROLE_NAMES } from './rules/wholesale-roles';
export { type CountLine, countOf, NOTHING_COUNTED } from './steps/counter/count-lines';
export { countedText } from './steps/counter/counted-text';
export { PlaceCounters } from './steps/counter/PlaceCounters';
export { totalOf } from './steps/counter/total-of';
export { hasFewerSteps, latestEntry, newestFirst, oldestFirst } from './steps/history';
export { ifStillOpen } from './steps/if-still-open';
export { notifyAlreadyHandled } from './steps/notify-already-handled';
export {
  fetchTasks,
  fetchTasksOrListedCopies,
  isOpen,
} from './steps/read-task';
export type { StepChange, StepUser } from './steps/step-record';
export { type Step, submitStep } from './steps/submit-step';
export { submitSteps } from './steps/submit-steps';
export {
  registerTaskCenterLists,
  type TaskCenterLists,
  taskCenterLists,
} from './steps/task-center-lists';
export { writeStep } from './steps/write-step';
export { writeTask } from './steps/write-task';
export * from './task-kinds';
