import type { ListedTask } from './listed-task';

/** Whether this type of the product's price (`ELCMPriceType`) has changed. */
export const hasPriceType = ({ price_types }: Pick<ListedTask, 'price_types'>, type: number) =>
  price_types?.some((changed) => Number(changed) === type) ?? false;
