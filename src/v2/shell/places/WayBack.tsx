import { useSystemBack } from '@/device/back';
import type { Places } from '@/v2/shell/createPlaces';

/** The system's way back from an open place. It stands before the screen, so that what that opens closes first. */
export function WayBack({ places }: { places: Places }) {
  useSystemBack(places.back);
  return null;
}
