import { lazy, useState, type ComponentType } from 'react';

/**
 * Like React's `lazy`, for the screens that a start may open with: what was fetched beforehand is drawn at once.
 * `lazy` always draws nothing first and shows the screen in a second go, a good part of a second later.
 */
export function lazyScreen<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let Fetched: ComponentType<Props> | undefined;
  const fetch = async () => {
    const module = await load();
    Fetched = module.default;
    return module;
  };
  const Late: ComponentType<Props> = lazy(fetch);

  function Screen(props: Props) {
    // Chosen once: another component in its place would lose what the screen holds.
    const [Chosen] = useState(() => Fetched ?? Late);
    return <Chosen {...props} />;
  }
  return Object.assign(Screen, { fetch });
}
