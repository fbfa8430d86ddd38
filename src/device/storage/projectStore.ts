/*
 * Wraps a platform's text storage so that its failures are logged and callers simply get
 * `undefined` or nothing. The object methods convert to and from text and go through the text
 * methods of the same store. A storage failure is therefore caught and logged in one place, and
 * the object methods only catch what goes wrong in converting.
 */
import { log } from '@/utils/log';
import type { ProjectStore, TextArea } from './types';

// Values never reach the log, because some are secrets. The message of a `SyntaxError` may quote the value.
const details = (error: unknown) =>
  `[Details: ${error instanceof SyntaxError || !(error instanceof Error) ? 'unreadable value' : error.message}]`;

export function createProjectStore(area: TextArea): ProjectStore {
  const store: ProjectStore = {
    async getItem(key) {
      try {
        return (await area.getItem(key)) ?? undefined;
      } catch (error) {
        log(`ProjectStorage: Could not get value for key ${key}. ${details(error)}`);
        return undefined;
      }
    },
    async setItem(key, value) {
      try {
        if (value === null || value === undefined) await area.removeItem(key);
        else await area.setItem(key, value);
      } catch (error) {
        log(`ProjectStorage: Could not set value to key ${key}. ${details(error)}`);
      }
    },
    async getObject(key, convert) {
      const text = await store.getItem(key);
      // An empty text stops here too, since `JSON.parse('')` would throw and log an error.
      if (!text || !convert) return undefined;
      try {
        return convert(text);
      } catch (error) {
        log(`ProjectStorage: Could not get object for key ${key}. ${details(error)}`);
        return undefined;
      }
    },
    async setObject(key, value) {
      let text: string | undefined;
      try {
        text = JSON.stringify(value);
      } catch (error) {
        log(`ProjectStorage: Could not set value to key ${key}. ${details(error)}`);
      }
      // The text is undefined after a failed conversion and for values such as undefined or a
      // function. Passed on, it would make `setItem` remove the key. The value null becomes the
      // text 'null' and is stored.
      if (text !== undefined) await store.setItem(key, text);
    },
  };
  return store;
}
