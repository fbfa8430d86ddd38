import { useEffect, useState, type CSSProperties } from 'react';

import { isOutsideAddress } from '@/device/links/allowed';
import type { WebPageComponent, WebPageProps } from './types';

/** The page may work as usual, but never take this one away, nor reach into it where both come from one place. */
function freedomOf(url: string) {
  const isOurs = new URL(url, window.location.href).origin === window.location.origin;
  return `allow-scripts allow-forms allow-popups${isOurs ? '' : ' allow-same-origin'}`;
}

/** A page that takes longer shows as far as it has come. */
const SHOWN_AFTER_MS = 2000;

export function WebPage({ url, title }: WebPageProps) {
  // Browsers begin each page with a white one, which would flash in the dark.
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), SHOWN_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!isOutsideAddress(url)) return null;
  return (
    <iframe
      src={url}
      title={title}
      sandbox={freedomOf(url)}
      onLoad={() => setShown(true)}
      style={{ ...filling, opacity: isShown ? 1 : 0 }}
    />
  );
}

WebPage satisfies WebPageComponent;

const filling: CSSProperties = {
  flex: 1,
  width: '100%',
  border: 0,
  backgroundColor: 'white',
  // A page that has loaded is not yet drawn.
  transition: 'opacity 120ms 120ms',
};
