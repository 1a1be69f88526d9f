import type { ListedTask } from './listed-task';

/** Whether a kind of price of the product is another now. Services write the kinds as numbers or as texts. */
export const hasPriceType = ({ price_types }: Pick<ListedTask, 'price_types'>, type: number) =>
  price_types?.some((changed) => Number(changed) === type) ?? false;
