import type { Place } from '@/contexts/ShellContext';
import { useStore } from '@/utils/createStore';
import type { Places } from './createPlaces';

/** A place while it is open, also beneath others. */
export const usePlace = <A extends Place['at']>({ store }: Places, at: A) =>
  useStore(store, ({ open }) => open.find((place) => place.at === at)) as
    Extract<Place, { at: A }> | undefined;
