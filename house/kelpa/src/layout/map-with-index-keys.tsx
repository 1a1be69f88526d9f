import { Fragment, type ReactNode } from 'react';

/** For items without a key of their own: two of them may read alike. */
export const mapWithIndexKeys = <Item,>(
  items: Item[],
  draw: (item: Item) => ReactNode,
): ReactNode =>
  items.map((item, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: none of them has a name of its own
    <Fragment key={index}>{draw(item)}</Fragment>
  ));
