import type { ComponentProps } from 'react';
import { XTextInput } from './XTextInput';

/** Narrows a list while typing; the keyboard's own search key just makes room for the results. */
export function XSearchInput(props: ComponentProps<typeof XTextInput>) {
  return (
    <XTextInput
      icon="search-outline"
      inputMode="search"
      sunken
      {...props}
      onKeyDown={(event) => event.key === 'Enter' && event.currentTarget.blur()}
    />
  );
}
