import { useState, type CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';

import { allOf } from './allOf';
import { candidates } from './sources';
import type { ClearPictures, PictureComponent, PictureProps, PrefetchPictures } from './types';
import { useAttempts } from './useAttempts';

/** What was shown or fetched before is there at once: it must not fade in at every visit. */
const known = new Set<string>();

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
  onLoad,
  onError,
}: Omit<PictureProps, 'source' | 'style'> & { list: string[] }) {
  const { tried, fail } = useAttempts(list.length, onError);
  const [loaded, setLoaded] = useState(false);
  const current = list[tried];
  const [wasKnown] = useState(() => known.has(current));
  if (current === undefined) return null;

  const show = () => {
    known.add(current);
    setLoaded(true);
    onLoad?.();
  };
  return (
    <img
      // What the browser still holds is there with the first frame.
      ref={(element) => {
        if (element?.complete && element.naturalWidth > 0 && !loaded) setLoaded(true);
      }}
      src={current}
      alt={label ?? ''}
      decoding="async"
      loading={first ? 'eager' : 'lazy'}
      fetchPriority={first ? 'high' : 'auto'}
      draggable={false}
      style={{ ...filling, ...(!wasKnown && fading), objectFit: fit, opacity: loaded ? 1 : 0 }}
      onLoad={show}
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
    return picture.decode().then(() => known.add(address));
  });
  await allOf(fetched, 'Image prefetch failed:');
}) satisfies PrefetchPictures;

// The browser keeps and clears its own.
export const clearPictures = (async () => {}) satisfies ClearPictures;

const filling: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
};
const fading: CSSProperties = { transition: 'opacity 160ms ease-out' };

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
