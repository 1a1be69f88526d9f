import type { RootProps } from './types';

type ClassName = string | false | null | undefined;

/** Joins class names, without those that are false or missing. */
export const cx = (...names: ClassName[]) => names.filter(Boolean).join(' ');

/** The caller's class, style, id and data members, for the component's root element. */
export function rootProps(props: RootProps & object, ...classNames: ClassName[]) {
  const data = Object.entries(props).filter(([name]) => name.startsWith('data-'));
  return {
    ...Object.fromEntries(data),
    id: props.id,
    style: props.style,
    className: cx(...classNames, props.className),
  };
}
