/**
 * Mentions are places in a plain text. Nothing but these functions moves them, so a mention stands where its name
 * stands, whatever is typed around it.
 */
import type { MentionPosition, User } from 'social-client/types';

export type Mentioned = { text: string; mentions: MentionPosition[] };
type Person = Pick<User, 'userId' | 'displayName'>;

/** Whether the text reads "@" and the name at that place. Others are neither highlighted nor sent. */
export const isMention = (text: string, { index, length, displayName }: MentionPosition) =>
  length === displayName.length + 1 && text.startsWith(`@${displayName}`, index);

const mentionAt = (index: number, { userId, displayName }: Person): MentionPosition => ({
  type: 'user',
  index,
  length: displayName.length + 1,
  userId,
  displayName,
});

/** The mentions after a change of the text, found by comparing both texts. A name that was changed is none any more. */
export function moveMentions({ text: before, mentions }: Mentioned, after: string): MentionPosition[] {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start += 1;
  const grown = after.length - before.length;
  const moved = mentions.flatMap((mention) => {
    const isBefore = mention.index + mention.length <= start;
    // What follows the change has moved by as much as the text has grown. If letters repeat, the place of the change
    // isn't certain: then a mention is where its name stands.
    const place = isBefore ? mention : { ...mention, index: mention.index + grown };
    return isMention(after, place) ? [place] : [];
  });
  return moved.filter(({ index }, at) => index !== moved[at - 1]?.index);
}

/** Where typing has ended, for fields that tell of their caret only later. */
export function caretAfter(before: string, after: string) {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start += 1;
  let rest = 0;
  while (rest < shorter - start && before.at(-1 - rest) === after.at(-1 - rest)) rest += 1;
  return after.length - rest;
}

/** The letters after an "@" that is being typed, up to the caret; undefined while no mention is begun. */
export function mentionKeyword({ text, mentions }: Mentioned, caret: number): string | undefined {
  const at = text.lastIndexOf('@', caret - 1);
  if (at < 0 || (at > 0 && !/\s/.test(text[at - 1]))) return undefined;
  if (mentions.some(({ index }) => index === at)) return undefined;
  const keyword = text.slice(at + 1, caret);
  return /\n|\s{2}/.test(keyword) ? undefined : keyword;
}

/** Puts a person in the place of the "@" and the letters typed after it. `caret`: where typing goes on. */
export function insertMention(
  value: Mentioned,
  caret: number,
  person: Person,
): Mentioned & { caret: number } {
  const index = value.text.lastIndexOf('@', caret - 1);
  const mention = mentionAt(index, person);
  const rest = value.text.slice(caret);
  const gap = /^\s/.test(rest) ? '' : ' ';
  const text = `${value.text.slice(0, index)}@${person.displayName}${gap}${rest}`;
  const mentions = [...moveMentions(value, text), mention].sort((one, other) => one.index - other.index);
  return { text, mentions, caret: index + mention.length + 1 };
}

/** For a text stored without its mentions' places: each "@" with the name of one of these people. */
export function findMentions(text: string, people: readonly Person[]): MentionPosition[] {
  const longestFirst = [...people].sort((one, other) => other.displayName.length - one.displayName.length);
  return [...text.matchAll(/@/g)].flatMap(({ index }) => {
    const person = longestFirst.find(
      ({ displayName }) => displayName && text.startsWith(displayName, index + 1),
    );
    return person ? [mentionAt(index, person)] : [];
  });
}
