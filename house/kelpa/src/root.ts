import type { RootProps } from './types';

type ClassName = string | false | null | undefined;

export const cx = (...names: ClassName[]) => names.filter(Boolean).join(' ');

/** The caller's class, style, id and data members, for the component's root element. */
export function rootProps(props: RootProps & object, ...classNames: ClassName[]) {
  const data: Record<string, unknown> = {};
  // Every component comes by here each time it is drawn: most have none, and lists of them would cost more than they do.
  for (const name in props) {
    if (name.startsWith('data-')) data[name] = props[name as keyof typeof props];
  }
  return {
    ...data,
    id: props.id,
    style: props.style,
    className: cx(...classNames, props.className),
  };
}
