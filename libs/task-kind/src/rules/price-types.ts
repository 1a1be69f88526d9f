import type { ListedTask } from './listed-task';

/** Whether this type of the product's price has changed. Services write the types as numbers or as texts. */
export const hasPriceType = ({ price_types }: Pick<ListedTask, 'price_types'>, type: number) =>
  price_types?.some((changed) => Number(changed) === type) ?? false;
