import * as actions from './actions';
import * as cards from './cards';
import * as charts from './charts';
import * as feedback from './feedback';
import * as frame from './frame';
import * as icon from './icon';
import * as inputs from './inputs';
import * as layout from './layout';
import * as media from './media';

export * from './actions';
export * from './cards';
export * from './charts';
export * from './feedback';
export * from './frame';
export * from './icon';
export * from './inputs';
export * from './layout';
export * from './media';
export type * from './types';

const kelpa = {
  ...actions,
  ...cards,
  ...charts,
  ...feedback,
  ...frame,
  ...icon,
  ...inputs,
  ...layout,
  ...media,
};

export default kelpa;
