/** What a file is shows in its first bytes; its name may say anything. */
import type { FileRecord } from './records';

type FileType = { kind: FileRecord['kind']; mime: string };

export const largest = { image: 10_000_000, video: 100_000_000 };

const starts = (bytes: Buffer, text: string, at = 0) =>
  bytes.subarray(at, at + text.length).toString('latin1') === text;

export function fileTypeOf(bytes: Buffer): FileType | undefined {
  if (starts(bytes, '\xff\xd8\xff')) return { kind: 'image', mime: 'image/jpeg' };
  if (starts(bytes, '\x89PNG\r\n\x1a\n')) return { kind: 'image', mime: 'image/png' };
  if (starts(bytes, 'GIF87a') || starts(bytes, 'GIF89a')) return { kind: 'image', mime: 'image/gif' };
  if (starts(bytes, 'RIFF') && starts(bytes, 'WEBP', 8)) return { kind: 'image', mime: 'image/webp' };
  if (starts(bytes, '\x1aE\xdf\xa3')) return { kind: 'video', mime: 'video/webm' };
  if (!starts(bytes, 'ftyp', 4)) return undefined;
  const brand = bytes.subarray(8, 12).toString('latin1');
  // The same container also holds still pictures and plain sound.
  if (/^(heic|heix|heim|heis|mif1|msf1|avif|avis|M4A |M4B |crx )$/.test(brand)) return undefined;
  return { kind: 'video', mime: brand === 'qt  ' ? 'video/quicktime' : 'video/mp4' };
}
