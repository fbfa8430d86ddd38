/**
 * Keeps the store in one file: a line of JSON for each commit. A process killed while writing leaves a torn last
 * line, which is cut off at the next start; whoever was answered has his line in the file.
 */
import * as fs from 'fs';
import * as path from 'path';

import type { Change, Keeper, Value } from './store';

const smallest = 8_000_000; // bytes that a file may always hold before it is rewritten

// `JSON.stringify` turns a date into text before its replacer is called. So the replacer looks at the original record.
function pack(this: Record<string, unknown>, name: string, value: unknown) {
  const original = this[name];
  return original instanceof Date ? { $time: original.getTime() } : value;
}
const unpack = (_: string, value: Value) =>
  value && typeof value === 'object' && '$time' in value ? new Date(value.$time as number) : value;

const line = (changes: readonly Change[]) => `${JSON.stringify(changes.map(slim), pack)}\n`;
const slim = ({ path: at, data, createdAt, updatedAt }: Change) => ({ path: at, data, createdAt, updatedAt });

export type Log = Keeper & { read: () => Change[]; close: () => void };

export function openLog(folder: string): Log {
  fs.mkdirSync(folder, { recursive: true });
  const file = path.join(folder, 'store.log');
  let handle = fs.openSync(file, 'a+');
  let size = 0;
  let sizeWhenRewritten = 0;

  function read() {
    const content = fs.readFileSync(file);
    size = content.lastIndexOf('\n') + 1;
    sizeWhenRewritten = size;
    if (size < content.length) fs.ftruncateSync(handle, size);
    const lines = content.subarray(0, size).toString('utf8').split('\n').slice(0, -1);
    return lines.flatMap((text, index) => {
      try {
        return (JSON.parse(text, unpack) as Change[]).map(slim);
      } catch {
        throw new Error(
          `Line ${index + 1} of ${file} is damaged. Take it out to keep everything else, or delete the file to begin anew.`,
        );
      }
    });
  }

  function append(changes: readonly Change[]) {
    const text = Buffer.from(line(changes));
    try {
      fs.appendFileSync(handle, text);
      size += text.length;
    } catch (error) {
      // Half a line in the middle of the file would make everything after it unreadable.
      fs.ftruncateSync(handle, size);
      throw error;
    }
  }

  function rewrite(all: Iterable<Change>) {
    const fresh = `${file}.new`;
    const target = fs.openSync(fresh, 'w');
    let written = 0;
    for (const change of all) written += fs.writeSync(target, line([change]));
    fs.fsyncSync(target);
    fs.closeSync(target);
    fs.renameSync(fresh, file);
    fs.closeSync(handle);
    handle = fs.openSync(file, 'a+');
    size = written;
    sizeWhenRewritten = written;
  }

  return {
    read,
    append,
    rewrite,
    tidy: (all) => {
      if (size > Math.max(smallest, 3 * sizeWhenRewritten)) rewrite(all());
    },
    close: () => fs.closeSync(handle),
  };
}
