import { useSyncExternalStore } from 'react';

type Reducers<State> = Record<string, (state: State, argument: never) => State>;
type Actions<State, Changes extends Reducers<State>> = {
  [Name in keyof Changes]: Changes[Name] extends (state: State, argument: infer Argument) => State
    ? unknown extends Argument
      ? () => void
      : (argument: Argument) => void
    : never;
};
export type Slice<State> = { get: () => State; subscribe: (listener: () => void) => () => void };

/** State that several screens share. It changes by its own actions only, which stand on the slice itself. */
export function createSlice<State extends object, Changes extends Reducers<State>>(
  initial: State,
  changes: Changes,
): Slice<State> & Actions<State, Changes> {
  let state = initial;
  const listeners = new Set<() => void>();
  const actions = Object.fromEntries(
    Object.entries(changes).map(([name, change]) => [
      name,
      (argument: never) => {
        state = change(state, argument);
        [...listeners].forEach((listener) => listener());
      },
    ]),
  );
  return {
    ...(actions as Actions<State, Changes>),
    get: () => state,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

/** `select` gives a member of the state; only a change of that one draws anew. */
export function useSlice<State, Selected>(slice: Slice<State>, select: (state: State) => Selected) {
  const read = () => select(slice.get());
  return useSyncExternalStore(slice.subscribe, read, read);
}
