type State = {
  type?: string;
  index?: number;
  routes: readonly { state?: State; params?: object }[];
  history?: readonly unknown[];
};

/** How many times "go back" has something to close: the screens above the first of every stack that is open. */
export function screenDepth(state: State | undefined): number {
  if (!state) return 0;
  const index = state.index ?? state.routes.length - 1;
  // A tab navigator's history holds the tabs that were open before this one.
  const own = state.type === 'tab' ? (state.history?.length ?? 1) - 1 : index;
  const top = state.routes[index];
  // A navigator that has not been drawn yet has no state. `initial: false` says that it will open a screen above its
  // first.
  const isAhead = !top?.state && !!top?.params && 'initial' in top.params && top.params.initial === false;
  return own + (isAhead ? 1 : screenDepth(top?.state));
}
