import { persistedStoresReady } from '@mobile/platform';
import { type ComponentType, useLayoutEffect, useReducer, useState } from 'react';

type ComponentFile<Props> = () => Promise<{ default: ComponentType<Props> }>;

const Nothing = () => null;

/**
 * Fetches a component's code when it is first rendered. React's own `lazy` shows it up to a third of a second late, and
 * never retries a failed fetch.
 * @param Failed shown when the code can't be fetched. Without it the component throws the error
 */
export function lazyComponent<Props extends object>(
  load: ComponentFile<Props>,
  Waiting: ComponentType = Nothing,
  Failed?: ComponentType<{ load(): Promise<void> }>,
): ComponentType<Props> & { preload(): Promise<void> } {
  let Loaded: ComponentType<Props> | undefined;
  const fetch = async () => {
    const file = await load();
    // The component takes its first state from stores, some of which may only now begin to load.
    await persistedStoresReady();
    Loaded = file.default;
  };

  function Lazy(props: Props) {
    const [, redraw] = useReducer((count: number) => count + 1, 0);
    const [failure, setFailure] = useState<Error>();
    useLayoutEffect(() => {
      if (!Loaded) fetch().then(redraw, setFailure);
    }, []);
    if (failure && !Failed) throw failure;
    if (failure && Failed && !Loaded) return <Failed load={() => fetch().then(redraw)} />;
    return Loaded ? <Loaded {...props} /> : <Waiting />;
  }

  return Object.assign(Lazy, { preload: () => fetch().catch(() => undefined) });
}
