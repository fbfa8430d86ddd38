import { Suspense, use, type PropsWithChildren } from 'react';

const never = new Promise<void>(() => {});

function Paused({ when, children }: PropsWithChildren<{ when: boolean }>) {
  if (when) use(never);
  return children;
}

/** Keeps its children with their state, hidden and without redrawing them, for as long as `when` holds. */
export function Frozen({ when, children }: PropsWithChildren<{ when: boolean }>) {
  return (
    <Suspense fallback={null}>
      <Paused when={when}>{children}</Paused>
    </Suspense>
  );
}
