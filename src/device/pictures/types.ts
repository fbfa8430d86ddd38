import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { PictureSource } from './sources';

export type PictureProps = {
  /** An address or a packaged picture, or several: the next is tried when one can't be loaded. */
  source: PictureSource | readonly PictureSource[];
  style?: StyleProp<ViewStyle>;
  /** Fills the box and is cut ("cover"), is shown whole ("contain"), or is drawn out to the box ("fill"). */
  fit?: 'cover' | 'contain' | 'fill';
  /** Shown until the picture is here, and for good when none can be loaded. */
  color?: string;
  /** Read aloud. Without it the picture counts as decoration. */
  label?: string;
  /** For the one large picture that a screen opens with: it isn't kept waiting behind the others. */
  first?: boolean;
  /** A picture that comes late fades in, unless this is false. What was shown before is there at once anyway. */
  fades?: boolean;
  onLoad?: () => void;
  /** None of the addresses gave a picture. */
  onError?: () => void;
};

export type PictureComponent = ComponentType<PictureProps>;

/** Fetches pictures that will be needed soon. Never fails. */
export type PrefetchPictures = (sources: readonly PictureSource[]) => Promise<void>;

/** Empties the device's store of pictures. Never fails. */
export type ClearPictures = () => Promise<void>;
