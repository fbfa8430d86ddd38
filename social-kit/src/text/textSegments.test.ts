/*
 * Checks how a text is cut into plain pieces, mentions and links. The table writes a link as "[…]"
 * and a mention as "<userId>", so one list shows the kind, the order and the borders of the
 * pieces.
 */
import { findMentions } from './mentionSpans';
import { firstLink, textSegments } from './textSegments';

it.each([
  ['Plain words', ['Plain words']],
  ['See www.kelo.example, please', ['See ', '[https://www.kelo.example]', ', please']],
  ['Hi @Ann: https://a.example/b?c=1.', ['Hi ', '<ann>', ': ', '[https://a.example/b?c=1]', '.']],
  ['(see https://a.example/page)', ['(see ', '[https://a.example/page]', ')']],
  ['https://a.example/Fog_(weather).', ['[https://a.example/Fog_(weather)]', '.']],
  ['https://a.example/@Ann', ['[https://a.example/@Ann]']],
  ['mail ann@a.example', ['mail ann@a.example']],
])('%j is shown in pieces', (text, pieces) => {
  const mentions = findMentions(text, [{ userId: 'ann', displayName: 'Ann' }]);
  const shown = textSegments(text, mentions).map(({ text: piece, link, mention }) =>
    mention ? `<${mention.userId}>` : link ? `[${link}]` : piece,
  );
  expect(shown).toEqual(pieces);
});

it('highlights nothing where the text no longer reads the name', () => {
  const [mention] = findMentions('Hi @Ann', [{ userId: 'ann', displayName: 'Ann' }]);
  expect(textSegments('Hi all of you', [mention])).toHaveLength(1);
});

it('previews the first address only', () => {
  expect(firstLink('First www.a.example then https://b.example')).toBe('https://www.a.example');
  expect(firstLink('ann@a.example')).toBeUndefined();
});
