import { useEffect, useState, type ComponentType } from 'react';

import type { LateCode } from './types';
import { WaitingMark } from './WaitingMark';

/**
 * Like React's `lazy`, for screens. `lazy` shows its fallback even if the code is here already, and then for at least a
 * third of a second. This one draws the screen at once, or as soon as its code is here.
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  /** Drawn while the code is being loaded. */
  Waiting: ComponentType = WaitingMark,
) {
  let Fetched: ComponentType<Props> | undefined;
  const fetch = async () => {
    const module = await load();
    Fetched = module.default;
    return module;
  };

  function Screen(props: Props) {
    // Chosen when the screen opens and then kept: with another component in its place React would drop the screen's
    // state.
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
