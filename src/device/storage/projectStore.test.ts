/*
 * Tests the project store on two kinds of storage: a map in memory, whose raw texts a test can
 * look at, and one that fails at each call. The first test follows values through writing,
 * converting and removing. The second captures the log to check that failures are reported there
 * without the stored value.
 */
import { captureLog } from '@/utils/log';
import { createProjectStore } from './projectStore';

const memory = () => {
  const texts = new Map<string, string>();
  const store = createProjectStore({
    getItem: async (key) => texts.get(key) ?? null,
    setItem: async (key, value) => void texts.set(key, value),
    removeItem: async (key) => void texts.delete(key),
  });
  return { store, texts };
};

test('values come back as their converter reads them, and a missing value removes the key', async () => {
  const { store, texts } = memory();
  await store.setObject('FLAG', true);
  expect(await store.getObject('FLAG', (text) => text === 'true')).toBe(true);
  await store.setObject('FLAG');
  // `JSON.stringify(undefined)` gives no text, so the earlier entry stays as it was.
  expect(texts.get('FLAG')).toBe('true');
  await store.setItem('FLAG', null);
  expect(texts.has('FLAG')).toBe(false);

  await store.setItem('EMPTY', '');
  expect(await store.getItem('EMPTY')).toBe('');
  // The converter is not called for an empty text, though `getItem` does return it.
  expect(await store.getObject('EMPTY', () => 'converted')).toBeUndefined();
});

test('a failure never reaches the caller, nor a value the log', async () => {
  const lines: string[] = [];
  const release = captureLog((_, parts) => lines.push(parts.join(' ')));
  const broken = async () => {
    throw new Error('full');
  };
  const store = createProjectStore({ getItem: broken, setItem: broken, removeItem: broken });
  await store.setItem('TOKEN', 'a-secret');
  expect(await store.getItem('TOKEN')).toBeUndefined();

  const { store: working } = memory();
  await working.setItem('TOKEN', 'a-secret');
  // 'a-secret' is not JSON, so the parser throws an error whose message may quote it.
  expect(await working.getObject('TOKEN', JSON.parse)).toBeUndefined();
  release();

  // One line each for the failed set, the failed get and the failed conversion.
  expect(lines).toHaveLength(3);
  expect(lines[0]).toBe('ProjectStorage: Could not set value to key TOKEN. [Details: full]');
  expect(lines.join()).not.toContain('secret');
});
