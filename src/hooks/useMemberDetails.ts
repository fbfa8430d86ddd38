import { use, useRef, useState } from 'react';

import type { MemberDetail, Profile } from '@/api/profile/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { keptDocument } from '@/services/documents';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import type { Write } from '@/services/writes';
import type { ProjectError } from '@/utils/errors';
import { giveBackText, useKeptTexts } from './useKeptTexts';

const TEXT_KEYS = ['firstName', 'lastName', 'country'] as const;
type TextKey = (typeof TEXT_KEYS)[number];
type ChoiceKey = Exclude<MemberDetail, TextKey>;

const storedIn = (profile: Profile | undefined, key: MemberDetail) =>
  key === 'onboarding.bgPillar' ? profile?.onboarding?.bgPillar : profile?.[key];

const fieldOf = (key: TextKey) => `account/${key}`;

/** For a change of the profile that was refused after it had waited: its text stands in its field again. */
function giveBack(write: Write) {
  const [collection, memberId, inside] = write.path.split('/');
  if (write.kind !== 'update' || collection !== 'profiles' || inside) return;
  for (const key of TEXT_KEYS) {
    const text = write.fields[key];
    if (typeof text === 'string')
      giveBackText(memberId, fieldOf(key), text, keptDocument(write.path)?.data[key]);
  }
}

/** Call it once, as long as members are here. Returns a function that ends it. */
export const watchRefusedDetails = () =>
  WRITE_REFUSED_EVENT.listen(({ write, isAwaited }) => isAwaited || giveBack(write));

/**
 * What members tell about themselves, on a page that saves it piece by piece. The profile shows what was saved at once,
 * before the backend has answered. A field in which nobody types follows the profile, and is never written. A text that
 * was refused stays to be tried again, also when the page is opened anew.
 */
export function useMemberDetails(onRefused: () => void) {
  const { currentProfile: profile, currentProfileRef, updateMemberDetail } = use(ProfileContext);
  const kept = useKeptTexts();
  /** What stands in a field until it is saved. */
  const [typed, setTyped] = useState<Partial<Record<TextKey, string>>>({});
  const saving = useRef(new Map<TextKey, Promise<ProjectError | undefined>>());

  const stored = (key: TextKey) => storedIn(profile, key) ?? '';
  const textOf = (key: TextKey) => typed[key] ?? kept.read(fieldOf(key), stored(key)) ?? stored(key);

  return {
    textOf,
    chosen: (key: ChoiceKey) => storedIn(profile, key),
    type(key: TextKey, text: string) {
      setTyped((held) => ({ ...held, [key]: text === stored(key) ? undefined : text }));
      kept.keep(fieldOf(key), text, stored(key));
    },
    /** Gives the error of a refused text. When the text is on its way already, the answer to that save. */
    saveText(key: TextKey) {
      const text = textOf(key).trim();
      if (!text || !profile) return undefined;
      // From here on the text waits in the queue of writes, which outlives the page.
      kept.taken(fieldOf(key), text);
      setTyped((held) => ({ ...held, [key]: undefined }));
      if (text === stored(key)) return saving.current.get(key);
      const answer = updateMemberDetail(key, text, onRefused);
      saving.current.set(key, answer);
      void answer.then((error) => {
        // A later text has taken the place of this one.
        if (saving.current.get(key) !== answer) return;
        saving.current.delete(key);
        if (!error) return;
        kept.giveBack(fieldOf(key), text, storedIn(currentProfileRef.current, key) ?? undefined);
        setTyped((held) => ({ ...held, [key]: held[key] ?? text }));
      });
      return answer;
    },
    /** Gives whether it was taken; a refused choice gives way to the one before. */
    choose: async (key: ChoiceKey, code: string) =>
      code === storedIn(profile, key) || !(await updateMemberDetail(key, code, onRefused)),
  };
}
