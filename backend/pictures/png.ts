/*
 * Writes a canvas as a PNG: rows are filtered and compressed, then framed by `chunk` between a
 * header and an end mark.
 */
import { crc32, deflateSync } from 'zlib';

import type { Canvas } from './canvas';

function chunk(type: string, data: Buffer) {
  const body = Buffer.concat([Buffer.from(type), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length);
  // The checksum covers type and data, but not the length.
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
}

export function encodePng({ width, height, pixels }: Canvas) {
  const stride = width * 3;
  const rows = Buffer.alloc((stride + 1) * height);
  // Each row is written as its difference to the one above: skies and hills then compress to almost nothing.
  for (let y = 0, from = 0, to = 0; y < height; y++) {
    // Filter 2 means "minus the row above"; the first row has none and subtracts 0. Negative
    // differences wrap within the byte, as the format expects: 10 - 20 is stored as 246.
    rows[to++] = 2;
    for (let x = 0; x < stride; x++, from++) rows[to++] = pixels[from] - (y ? pixels[from - stride] : 0);
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width);
  header.writeUInt32BE(height, 4);
  // Eight bits per channel, colour type 2 for RGB; the zeros left after it mean the standard
  // methods and no interlacing.
  header.set([8, 2], 8);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows, { level: 3 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
