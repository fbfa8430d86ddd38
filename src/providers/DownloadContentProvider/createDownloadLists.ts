import type { DownloadMap, DownloadTarget } from '@/contexts/DownloadContentContext';
import type { FastStore } from '@/device/storage/types';

const CLAIMED = 'claimed';
const isInside = (path: string, place: string) => !place || path === place || path.startsWith(`${place}/`);

/**
 * Notes which member has which downloads. Members who share a device share the files, but each sees only their own. A
 * place is "collection/lesson", a collection, or the empty text for everything.
 */
export function createDownloadLists(store: Pick<FastStore, 'getBoolean' | 'set' | 'delete' | 'keys'>) {
  let member: string | undefined;
  const entries = () =>
    store
      .keys()
      .filter((key) => key !== CLAIMED)
      .map((key) => ({ owner: key.slice(0, key.indexOf('/')), path: key.slice(key.indexOf('/') + 1) }));

  const add = (path: string) => {
    if (member) store.set(`${member}/${path}`, true);
  };

  return {
    member: () => member,
    setMember: (memberId?: string) => (member = memberId),
    add,
    drop: (place: string) =>
      entries()
        .filter(({ owner, path }) => owner === member && isInside(path, place))
        .forEach(({ path }) => store.delete(`${member}/${path}`)),
    /** Whether somebody else has something there. */
    isShared: (place: string) =>
      entries().some(({ owner, path }) => owner !== member && isInside(path, place)),

    /** Splits what the device holds into the member's own downloads and files that belong to nobody any more. */
    part(content: DownloadMap<object>) {
      const targets = Object.entries(content).flatMap(([collectionId, lessons]) =>
        Object.keys(lessons).map((lessonId): DownloadTarget => ({ collectionId, lessonId })),
      );
      const pathOf = ({ collectionId, lessonId }: DownloadTarget) => `${collectionId}/${lessonId}`;
      // Earlier releases kept no lists, so their files are taken for those of the first member who comes.
      if (member && !store.getBoolean(CLAIMED)) {
        targets.map(pathOf).forEach(add);
        store.set(CLAIMED, true);
      }
      const listed = new Set(entries().map(({ path }) => path));
      const own: DownloadMap<object> = {};
      for (const target of targets)
        if (store.getBoolean(`${member}/${pathOf(target)}`))
          own[target.collectionId] = { ...own[target.collectionId], [target.lessonId]: {} };
      return {
        own,
        nobodys: store.getBoolean(CLAIMED) ? targets.filter((target) => !listed.has(pathOf(target))) : [],
      };
    },
  };
}

export type DownloadLists = ReturnType<typeof createDownloadLists>;
