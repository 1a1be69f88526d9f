import { isModuleAvailable } from '@mobile/feature-kit';

/** A page of another module. */
export const PRICE_CHANGE_FORM = '/tools/price-change/item';

/** Whether this build has the form: a task only asks for a new price where somebody can propose one. */
export const canChangePrice = (): boolean => isModuleAvailable(PRICE_CHANGE_FORM);
