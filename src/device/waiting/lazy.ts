import { createElement, lazy as lazyOnce, type ComponentProps, type ComponentType } from 'react';

const missing = new Set<() => void>();

/**
 * React's `lazy` stays failed for good. This one fetches its screen's code anew where `LateScreen` says so: once there
 * is a connection again.
 */
export function lazy<Screen extends ComponentType<any>>(load: () => Promise<{ default: Screen }>) {
  const begin = () =>
    lazyOnce(() =>
      load().catch((error) => {
        missing.add(() => (Current = begin()));
        throw error;
      }),
    );
  let Current = begin();
  return function Late(props: ComponentProps<Screen>) {
    return createElement(Current, props);
  };
}

export function fetchMissingCode() {
  missing.forEach((again) => again());
  missing.clear();
}
