type State = {
  type?: string;
  index?: number;
  routes: readonly { state?: State }[];
  history?: readonly unknown[];
};

/** How many times "go back" has something to close: the screens above the first of every stack that is open. */
export function screenDepth(state: State | undefined): number {
  if (!state) return 0;
  const index = state.index ?? state.routes.length - 1;
  // Tabs remember which of them were open before.
  const own = state.type === 'tab' ? (state.history?.length ?? 1) - 1 : index;
  return own + screenDepth(state.routes[index]?.state);
}
