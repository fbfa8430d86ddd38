import { useSystemBack } from '@/device/back';
import type { Places } from '@/v2/shell/createPlaces';

/**
 * The system's way back from an open place. The handler that was added last is asked first. This one is drawn before
 * the screen, so what the screen opens closes first.
 */
export function WayBack({ places }: { places: Places }) {
  useSystemBack(places.back);
  return null;
}
