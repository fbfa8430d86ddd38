/**
 * Runs one set of tests against both storage modules, the phone's and the browser's, so that they
 * keep answering alike. Each test loads its module through `load`, after `beforeAll` has put an
 * imitation of `localStorage` on the global object. A module keeps its open stores by name, so the
 * tests use different names to stay out of each other's way.
 */
type Half = typeof import('./index') | typeof import('./index.web');

/** As a browser's: what it holds are its own keys, and all of it is text. */
const kept = Object.defineProperties(Object.create(null), {
  getItem: { value: (key: string) => kept[key] ?? null },
  setItem: { value: (key: string, value: unknown) => void (kept[key] = String(value)) },
  removeItem: { value: (key: string) => void delete kept[key] },
});
beforeAll(() => void Object.assign(globalThis, { localStorage: kept }));

describe.each<[string, () => Half]>([
  ['phones', () => jest.requireActual<Half>('./index')],
  ['browser', () => jest.requireActual<Half>('./index.web')],
])('%s', (_, load) => {
  it('gives a quick value back as it was, until it is deleted', () => {
    const store = load().fastStore('values');
    store.set('text', '12');
    store.set('empty', '');
    store.set('number', 0);
    store.set('fraction', -1.5);
    store.set('no', false);
    expect([store.getString('text'), store.getString('empty')]).toEqual(['12', '']);
    expect([store.getNumber('number'), store.getNumber('fraction')]).toEqual([0, -1.5]);
    // The text '12' is neither 'true' nor 'false', so read as a boolean it gives undefined and not
    // a guess.
    expect([store.getBoolean('no'), store.getBoolean('text')]).toEqual([false, undefined]);
    expect(store.isKept('text')).toBe(true);
    store.delete('text');
    // Deleting a key that was never set must pass without an error.
    store.delete('never there');
    expect([store.getString('text'), store.getNumber('text')]).toEqual([undefined, undefined]);
    expect(store.keys().sort()).toEqual(['empty', 'fraction', 'no', 'number']);
  });

  it('shares a store by its name, and leaves the others alone', () => {
    const { fastStore } = load();
    // One name is the beginning of the other. A store that told its keys apart by the bare name
    // would take those of `members` for its own, and clearing `member` would remove them.
    const [mine, other] = [fastStore('member'), fastStore('members')];
    const heard: string[] = [];
    const release = fastStore('member').subscribe((key) => heard.push(key));
    other.set('place', 'theirs');
    mine.set('place', 'mine');
    mine.delete('place');
    release();
    mine.set('later', true);
    // One entry for the set and one for the delete. The set of `later` came after the release and
    // is not heard.
    expect(heard).toEqual(['place', 'place']);
    mine.clear();
    expect([mine.keys(), other.getString('place')]).toEqual([[], 'theirs']);
  });

  it('keeps texts and objects, and removes what is set to nothing', async () => {
    const { ProjectStorage } = load();
    await ProjectStorage.setObject('LIST', ['é', 1]);
    // The text 'null' is a value like others and is kept; only the value null removes the key.
    await ProjectStorage.setItem('TEXT', 'null');
    expect(await ProjectStorage.getObject('LIST', JSON.parse)).toEqual(['é', 1]);
    expect(await ProjectStorage.getItem('TEXT')).toBe('null');
    await ProjectStorage.setItem('TEXT', null);
    expect(await ProjectStorage.getItem('TEXT')).toBeUndefined();
  });
});
