import type { Profile } from '@/api/profile/types';
import { getProjectErrorForCode, type ProjectError } from '@/utils/errors';

type Held = {
  ref: { current?: Profile };
  apply: (profile: Profile, context: string) => void;
  showToast: (message: string) => void;
};

/** Changes of the profile that show at once and are written behind. */
export function createChanges({ ref, apply, showToast }: Held) {
  /** For each changed member: its latest change, and the value that the backend holds until it has answered. */
  const waiting = new Map<keyof Profile, { change: number; stored: unknown }>();
  let lastChange = 0;

  /** When the write is refused, what the backend holds comes back, and the member is told. */
  async function change(
    name: string,
    fields: Partial<Profile>,
    /** It gets the profile as it was before. */
    write: (before: Profile) => Promise<ProjectError | undefined>,
    onRefused = () => showToast(getProjectErrorForCode('genericTryAgain').getUserMessage()),
  ) {
    const profile = ref.current;
    if (!profile) return undefined;
    const number = (lastChange += 1);
    const names = Object.keys(fields) as (keyof Profile)[];
    for (const field of names)
      waiting.set(field, {
        change: number,
        stored: (waiting.get(field) ?? { stored: profile[field] }).stored,
      });
    apply({ ...profile, ...fields }, `${name}-optimistic`);

    const error = await write(profile);
    if (ref.current?.id !== profile.id) return error;
    const latest = names.filter((field) => waiting.get(field)?.change === number);
    if (!error) {
      for (const field of names) {
        const later = waiting.get(field);
        if (latest.includes(field)) waiting.delete(field);
        else if (later) later.stored = fields[field];
      }
      return undefined;
    }
    const back = Object.fromEntries(latest.map((field) => [field, waiting.get(field)?.stored]));
    latest.forEach((field) => waiting.delete(field));
    if (latest.length) apply({ ...ref.current, ...back }, `${name}-revert`);
    onRefused();
    return error;
  }

  /** The member has left. */
  return { change, forget: () => waiting.clear() };
}
