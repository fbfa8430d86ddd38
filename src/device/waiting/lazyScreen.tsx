import { useEffect, useState, type ComponentType } from 'react';

import type { LateCode } from './types';
import { WaitingMark } from './WaitingMark';

/**
 * Like React's `lazy`, for screens: what was fetched beforehand is drawn at once, and the rest as soon as it is there.
 * `lazy` always draws nothing first, and then holds the screen back for a third of a second.
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  /** Stands for it meanwhile. */
  Waiting: ComponentType = WaitingMark,
) {
  let Fetched: ComponentType<Props> | undefined;
  const fetch = async () => {
    const module = await load();
    Fetched = module.default;
    return module;
  };

  function Screen(props: Props) {
    // Chosen once: another component in its place would lose what the screen holds.
    const [Chosen, setChosen] = useState(() => Fetched);
    const [failure, setFailure] = useState<{ error: unknown }>();
    useEffect(() => {
      if (!Chosen)
        void fetch().then(
          () => setChosen(() => Fetched),
          (error: unknown) => setFailure({ error }),
        );
    }, [Chosen]);
    if (failure) throw failure.error;
    return Chosen ? <Chosen {...props} /> : <Waiting />;
  }
  return Object.assign(Screen, { fetch, isFetched: () => !!Fetched } satisfies LateCode);
}
