/*
 * Shows pictures on phones, trying one candidate after the other until one loads. `Picture` draws
 * the box and makes the list, and `Attempt` shows the candidate whose turn it is. Loading and
 * prefetching both add to the module's one set of known pictures, which decides whether a picture
 * fades in.
 */
import { StyleSheet, View } from 'react-native';
import { Asset } from 'expo-asset';
import { Image } from 'expo-image';

import { allOf } from './allOf';
import { candidates } from './sources';
import type { ClearPictures, PictureComponent, PictureProps, PrefetchPictures } from './types';
import { useAttempts } from './useAttempts';

/** Pictures that were shown or fetched before: they don't fade in again. */
const known = new Set<string | number>();

/** The application's one picture component. */
export function Picture({ source, style, ...rest }: PictureProps) {
  // The joined list is also the key of `Attempt`. A different list mounts a new one, which starts
  // again at its first candidate; an equal list in a new array changes nothing.
  const list = candidates(source);
  return (
    <View style={[styles.box, { backgroundColor: rest.color }, style]}>
      {list.length > 0 && <Attempt key={list.join(' ')} list={list} {...rest} />}
    </View>
  );
}

function Attempt({
  list,
  fit = 'cover',
  label,
  first,
  fades = true,
  onLoad,
  onError,
}: Omit<PictureProps, 'source' | 'style'> & { list: (string | number)[] }) {
  const { tried, fail } = useAttempts(list.length, onError);
  const current = list[tried];
  // When no candidate is left, only the box with its colour remains.
  if (current === undefined) return null;
  return (
    <Image
      source={typeof current === 'number' ? current : { uri: current }}
      style={StyleSheet.absoluteFill}
      contentFit={fit}
      transition={fades && !known.has(current) ? 160 : 0}
      cachePolicy="memory-disk"
      priority={first ? 'high' : 'normal'}
      accessible={!!label}
      accessibilityLabel={label}
      onLoad={() => {
        known.add(current);
        onLoad?.();
      }}
      onError={fail}
    />
  );
}

// A function declaration can't carry `satisfies` itself, so its type is checked in a statement of
// its own.
Picture satisfies PictureComponent;

export const prefetchPictures = (async (sources) => {
  const list = candidates(sources);
  // Strings are addresses to fetch; numbers stand for files packaged with the application, which
  // expo-asset loads.
  const addresses = list.filter((entry) => typeof entry === 'string');
  const packaged = list.filter((entry) => typeof entry === 'number');
  const fetch = async () => {
    // `Image.prefetch` reports a failure as false instead of rejecting, so it is turned into an
    // error here. The addresses become known only when all of them came.
    if (addresses.length && !(await Image.prefetch(addresses))) throw new Error('Not every picture came');
    addresses.forEach((address) => known.add(address));
  };
  // Everything starts at the same time; the packaged files don't wait for the addresses.
  await allOf(
    [fetch(), ...packaged.map((file) => Asset.fromModule(file).downloadAsync())],
    'Image prefetch failed:',
  );
}) satisfies PrefetchPictures;

export const clearPictures = (async () => {
  await allOf([Image.clearMemoryCache(), Image.clearDiskCache()], 'Clear cache not available:');
}) satisfies ClearPictures;

/**
 * The image fills the box absolutely, so the box has to cut it off for rounded corners in `style`
 * to show.
 */
const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
