import { useState, type CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';

import { allOf } from './allOf';
import { candidates } from './sources';
import type { ClearPictures, PictureComponent, PictureProps, PrefetchPictures } from './types';
import { useAttempts } from './useAttempts';

/**
 * Pictures that were shown or fetched before. As long as they are held here, the browser keeps them in its memory, and
 * a screen that opens has them in its first frame.
 */
const held = new Map<string, HTMLImageElement>();
const MOST_HELD = 100;

/**
 * Loads the picture once more, from the browser's memory. When the same picture was loaded twice at once, the memory
 * holds only one of the two: this gets that one.
 */
function hold(address: string) {
  const picture = new window.Image();
  picture.src = address;
  held.delete(address);
  held.set(address, picture);
  const [oldest] = held.keys();
  if (held.size > MOST_HELD) held.delete(oldest);
}

// On the first visit a service worker takes the page over after a while. From then on the browser doesn't use the
// pictures that it had in memory before, so all are loaded again.
navigator.serviceWorker?.addEventListener('controllerchange', () => [...held.keys()].forEach(hold));

/** The application's one picture component. The browser's own picture element does all that it needs. */
export function Picture({ source, style, ...rest }: PictureProps) {
  const list = candidates(source).map(String);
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
}: Omit<PictureProps, 'source' | 'style'> & { list: string[] }) {
  const { tried, fail } = useAttempts(list.length, onError);
  const current = list[tried];
  const [wasHeld] = useState(() => held.has(current));
  const [isLoaded, setLoaded] = useState(wasHeld);
  if (current === undefined) return null;

  return (
    <img
      src={current}
      alt={label ?? ''}
      decoding={wasHeld ? 'sync' : 'async'}
      loading={first || wasHeld ? 'eager' : 'lazy'}
      fetchPriority={first ? 'high' : 'auto'}
      draggable={false}
      style={{ ...filling, ...(fades && fading), objectFit: fit, opacity: isLoaded ? 1 : 0 }}
      onLoad={() => {
        hold(current);
        setLoaded(true);
        onLoad?.();
      }}
      onError={fail}
    />
  );
}

Picture satisfies PictureComponent;

export const prefetchPictures = (async (sources) => {
  const addresses = candidates(sources).map(String);
  const fetched = addresses.map((address) => {
    const picture = new window.Image();
    picture.src = address;
    return picture.decode().then(() => hold(address));
  });
  await allOf(fetched, 'Image prefetch failed:');
}) satisfies PrefetchPictures;

// The browser manages its own memory: it may drop a picture as soon as we don't hold it any more.
export const clearPictures = (async () => held.clear()) satisfies ClearPictures;

const filling: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
};
const fading: CSSProperties = { transition: 'opacity 160ms ease-out' };

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
