import { createStore, useStore, type Store } from '@/utils/createStore';

type Reducers<State> = Record<string, (state: State, argument: never) => State>;
type Actions<State, Changes extends Reducers<State>> = {
  [Name in keyof Changes]: Changes[Name] extends (state: State, argument: infer Argument) => State
    ? unknown extends Argument
      ? () => void
      : (argument: Argument) => void
    : never;
};
export type Slice<State> = Pick<Store<State>, 'get' | 'subscribe'>;

/** State that several screens share. It changes by its own actions only, which stand on the slice itself. */
export function createSlice<State extends object, Changes extends Reducers<State>>(
  initial: State,
  changes: Changes,
): Slice<State> & Actions<State, Changes> {
  const { get, set, subscribe } = createStore(initial);
  const actions = Object.fromEntries(
    Object.entries(changes).map(([name, change]) => [
      name,
      (argument: never) => set((state) => change(state, argument)),
    ]),
  );
  return { ...(actions as Actions<State, Changes>), get, subscribe };
}

/** `select` gives a member of the state; only a change of that one draws anew. */
export const useSlice = <State extends object, Selected>(
  slice: Slice<State>,
  select: (state: State) => Selected,
) => useStore(slice as Store<State>, select);
