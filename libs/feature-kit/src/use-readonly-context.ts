import { type Context, useContext } from 'react';

/** Gives a copy of what a module's pages share, so that no caller changes it for the others. */
export const useReadonlyContext = <Value extends object>(context: Context<Value>): Value => ({
  ...useContext(context),
});
