import { useLayoutEffect, useRef, useState } from 'react';

/** A function whose identity never changes and that always runs the latest version: for rows kept by `memo`. */
export function useStable<A extends unknown[], R>(run: (...args: A) => R): (...args: A) => R {
  const latest = useRef(run);
  useLayoutEffect(() => {
    latest.current = run;
  });
  const [stable] = useState(
    () =>
      (...args: A) =>
        latest.current(...args),
  );
  return stable;
}
