import type { EmojiFamily } from './types';

// The system's own emoji come first, so only a machine without any fetches the file. `assets/fonts/emoji/README.md`
// tells how it was made.
const own = ['Apple Color Emoji', 'Segoe UI Emoji', 'Noto Color Emoji', 'NotoColorEmoji'];
const source = [
  ...own.map((name) => `local("${name}")`),
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- that is how files are named to the bundler
  `url("${require('../../../assets/fonts/emoji/emoji.woff2')}") format("woff2")`,
];

const sheet = document.createElement('style');
sheet.textContent = `@font-face{font-family:"KeloEmoji";src:${source.join()};font-display:swap}`;
document.head.append(sheet);

export const emojiFamily = `System,${own.map((name) => `"${name}"`).join()},KeloEmoji` satisfies EmojiFamily;
