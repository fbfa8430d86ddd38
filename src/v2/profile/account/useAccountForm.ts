/*
 * Lays typed texts and picked choices over the values of `account`. `type` updates a text and
 * keeps it, `saveText` sends it, and `sent` lets a later call for the same text share the first
 * answer. A choice shows at once and is taken back if it is refused.
 */
import { use, useRef, useState } from 'react';

import { ShellContext } from '@/contexts/ShellContext';
import { useKeptTexts } from '@/hooks/useKeptTexts';
import type { ProjectError } from '@/utils/errors';
import type { AccountKey, AccountModel } from './useRealAccount';

const textKeys = ['firstName', 'lastName', 'country'] as const;
type TextKey = (typeof textKeys)[number];
type ChoiceKey = Exclude<AccountKey, TextKey> | 'focus';

const REFUSED = 'Your change could not be saved. Please try again.';

const fieldOf = (key: TextKey) => `account/${key}`;

/**
 * What is typed and chosen on the page. It is saved piece by piece. A text that was refused stays to be tried again,
 * also when the page is opened anew.
 */
export function useAccountForm(account: AccountModel) {
  const { say } = use(ShellContext);
  const kept = useKeptTexts();
  const [texts, setTexts] = useState(() => {
    // Read once, on mount: a later change of `account` does not replace what stands in the fields.
    const textOf = (key: TextKey) => kept.read(fieldOf(key), account[key]) ?? account[key];
    return { firstName: textOf('firstName'), lastName: textOf('lastName'), country: textOf('country') };
  });
  const [choices, setChoices] = useState<Partial<Record<ChoiceKey, string>>>({});
  const [isSaving, setIsSaving] = useState(false);
  const sent = useRef<Partial<Record<TextKey, { text: string; answer: Promise<ProjectError | undefined> }>>>(
    {},
  );

  async function send(key: TextKey, text: string) {
    const error = await account.save(key, text);
    if (!error) {
      kept.taken(fieldOf(key), text);
      return undefined;
    }
    // Forgetting the refused text lets it be sent again. If a newer text has gone out meanwhile,
    // its entry must stay.
    if (sent.current[key]?.text === text) delete sent.current[key];
    say(REFUSED);
    return error;
  }

  /** A text is sent once, however often the page asks. */
  function saveText(key: TextKey) {
    const text = texts[key].trim();
    const earlier = sent.current[key];
    // With 'Ann' in the account, 'Ann ' is trimmed and not sent. Once 'Anna' has been sent, going
    // back to 'Ann' is a change again and is sent. An empty text is not sent.
    if (!text || text === (earlier?.text ?? account[key])) return earlier?.answer;
    const answer = send(key, text);
    sent.current[key] = { text, answer };
    return answer;
  }

  return {
    texts,
    isSaving,
    valueOf: (key: ChoiceKey) => choices[key] ?? account[key],
    type(key: TextKey, text: string) {
      setTexts((held) => ({ ...held, [key]: text }));
      kept.keep(fieldOf(key), text, account[key]);
    },
    saveText,
    /** Gives whether everything was saved. */
    async saveTexts() {
      setIsSaving(true);
      const errors = [];
      for (const key of textKeys) errors.push(await saveText(key));
      setIsSaving(false);
      return !errors.some(Boolean);
    },
    async choose(key: ChoiceKey, code: string) {
      if (code === (choices[key] ?? account[key])) return;
      setChoices((held) => ({ ...held, [key]: code }));
      const error = await (key === 'focus' ? account.saveFocus(code) : account.save(key, code));
      if (!error) return;
      // Undefined uncovers the account's value again, but only while the refused code is still the
      // one shown; a later pick stays.
      setChoices((held) => (held[key] === code ? { ...held, [key]: undefined } : held));
      say(REFUSED);
    },
  };
}
