import type { Connection, Network } from './types';

type BrowserConnection = EventTarget & { type?: string; effectiveType?: string };
const browserConnection = () => (navigator as Navigator & { connection?: BrowserConnection }).connection;

const generations: Record<string, Connection['generation']> = {
  'slow-2g': '2g',
  '2g': '2g',
  '3g': '3g',
  '4g': '4g',
};

function connection(): Connection {
  if (!navigator.onLine) return { kind: 'none' };
  const { type, effectiveType = '' } = browserConnection() ?? {};
  // Desktop browsers don't name the kind of connection. They count as Wi-Fi, or nothing could be downloaded there.
  return { kind: type === 'cellular' ? 'cellular' : 'wifi', generation: generations[effectiveType] };
}

export const getConnection = (async () => connection()) satisfies Network['getConnection'];

export const watchConnection = ((listener) => {
  const tell = () => listener(connection());
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  browserConnection()?.addEventListener('change', tell);
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
    browserConnection()?.removeEventListener('change', tell);
  };
}) satisfies Network['watchConnection'];
