/**
 * A stand-in for the house's UI kit, whose real package takes its place one day. Screens can rely on what is exported
 * here, and on nothing else. `/gallery` shows all of it.
 */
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

/** The real package also gives all of the kit as one object. */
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
