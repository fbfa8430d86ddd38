import { useEffect, useState, type CSSProperties } from 'react';

import { isOutsideAddress } from '@/device/links/allowed';
import type { WebPageComponent, WebPageProps } from './types';

/**
 * What the embedded page may do (`sandbox`): work as usual, but not open another page in place of the application. A
 * page from our own address could otherwise also reach into the application.
 */
function freedomOf(url: string) {
  const isOurs = new URL(url, window.location.href).origin === window.location.origin;
  return `allow-scripts allow-forms allow-popups${isOurs ? '' : ' allow-same-origin'}`;
}

/** A page that is still loading after this time is shown as it is. */
const SHOWN_AFTER_MS = 2000;

export function WebPage({ url, title }: WebPageProps) {
  // The browser draws a frame white until its page is there, which would flash in the dark.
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
  // A page that reports that it has loaded is drawn a moment later.
  transition: 'opacity 120ms 120ms',
};
