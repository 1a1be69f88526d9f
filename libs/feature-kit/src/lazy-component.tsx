import { type ComponentType, useLayoutEffect, useReducer, useState } from 'react';

type ComponentFile<Props> = () => Promise<{ default: ComponentType<Props> }>;

const Nothing = () => null;

/**
 * A component whose code is fetched when it is first drawn. React's own `lazy` shows it up to a third of a second
 * after it has arrived, and never tries again after a failed fetch.
 */
export function lazyComponent<Props extends object>(
  load: ComponentFile<Props>,
  Waiting: ComponentType = Nothing,
): ComponentType<Props> & { preload(): Promise<void> } {
  let Loaded: ComponentType<Props> | undefined;
  const fetch = async () => {
    Loaded = (await load()).default;
  };

  function Lazy(props: Props) {
    const [, redraw] = useReducer((count: number) => count + 1, 0);
    const [failure, setFailure] = useState<Error>();
    useLayoutEffect(() => {
      if (!Loaded) fetch().then(redraw, setFailure);
    }, []);
    if (failure) throw failure;
    return Loaded ? <Loaded {...props} /> : <Waiting />;
  }

  return Object.assign(Lazy, { preload: () => fetch().catch(() => undefined) });
}
