import type { ComponentProps } from 'react';
import { usePageElement } from '../frame/page-parts';
import { XTextInput } from './XTextInput';

/**
 * Narrows a list while typing, and shows it from its beginning, however far down the user was. The keyboard's own
 * search key just makes room for the results.
 */
export function XSearchInput(props: ComponentProps<typeof XTextInput>) {
  const { onChange } = props;
  const scroller = usePageElement();
  return (
    <XTextInput
      icon="search-outline"
      inputMode="search"
      sunken
      {...props}
      onChange={
        onChange &&
        ((event) => {
          onChange(event);
          scroller?.scrollTo({ top: 0 });
        })
      }
      onKeyDown={(event) => event.key === 'Enter' && event.currentTarget.blur()}
    />
  );
}
