export { XAccordion, XExpansionPanel } from './XAccordion';
export { XImage } from './XImage';
export { XImagePreview } from './XImagePreview';
export { XPullToRefresh } from './XPullToRefresh';
