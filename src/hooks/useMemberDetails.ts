import { use, useRef, useState } from 'react';

import { updateProfileDemographicsByKey } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import type { ProjectError } from '@/utils/errors';
import { useKeptTexts } from './useKeptTexts';

type TextKey = 'firstName' | 'lastName' | 'country';
type ChoiceKey =
  | 'ageGroup'
  | 'gender'
  | 'education'
  | 'occupation'
  | 'familiarWithKelo'
  | 'dailyLearningGoal'
  | 'onboarding.bgPillar';
type Key = TextKey | ChoiceKey;

const storedIn = (profile: Profile | undefined, key: Key) =>
  key === 'onboarding.bgPillar' ? profile?.onboarding?.bgPillar : profile?.[key];

const fieldOf = (key: TextKey) => `account/${key}`;

/**
 * What members tell about themselves, on a page that saves it piece by piece. What nobody has typed or chosen there
 * follows the profile, and is never written. A text that was refused stays to be tried again, also when the page is
 * opened anew.
 */
export function useMemberDetails(onRefused: () => void) {
  const { currentProfile: profile, refreshProfile } = use(ProfileContext);
  const kept = useKeptTexts();
  /** What was typed or chosen on this page, until the profile holds it. */
  const [own, setOwn] = useState<Partial<Record<Key, string>>>({});
  const sent = useRef(new Map<Key, { value: string; answer: Promise<ProjectError | undefined> }>());

  function forget(key: Key, value: string) {
    if (sent.current.get(key)?.value === value) sent.current.delete(key);
    setOwn((held) => (held[key]?.trim() === value ? { ...held, [key]: undefined } : held));
  }

  const stored = (key: Key) => storedIn(profile, key) ?? '';
  const textOf = (key: TextKey) => own[key] ?? kept.read(fieldOf(key), stored(key)) ?? stored(key);

  async function write(key: Key, value: string) {
    if (!profile) return undefined;
    const error = await updateProfileDemographicsByKey(profile.id, key, value);
    if (error) {
      onRefused();
      return error;
    }
    void refreshProfile('memberDetails').then((fresh) => fresh && forget(key, value));
    return undefined;
  }

  async function sendText(key: TextKey, text: string) {
    const error = await write(key, text);
    if (!error) kept.taken(fieldOf(key), text);
    else if (sent.current.get(key)?.value === text) sent.current.delete(key);
    return error;
  }

  const chosen = (key: ChoiceKey) => own[key] ?? storedIn(profile, key);

  return {
    textOf,
    chosen,
    type(key: TextKey, text: string) {
      setOwn((held) => ({ ...held, [key]: text === stored(key) ? undefined : text }));
      kept.keep(fieldOf(key), text, stored(key));
    },
    /** A text is sent once, however often the page asks. */
    saveText(key: TextKey) {
      const text = textOf(key).trim();
      const earlier = sent.current.get(key);
      if (!text || text === (earlier?.value ?? stored(key))) return earlier?.answer;
      const answer = sendText(key, text);
      sent.current.set(key, { value: text, answer });
      return answer;
    },
    /** Gives whether it was taken; a refused choice gives way to the one before. */
    async choose(key: ChoiceKey, code: string) {
      if (code === chosen(key)) return true;
      setOwn((held) => ({ ...held, [key]: code }));
      const error = await write(key, code);
      if (error) forget(key, code);
      return !error;
    },
  };
}
