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

// `System` comes last: before the others it would keep the first emoji an empty box in Chromium, also once the file is
// here.
export const emojiFamily = `${own.map((name) => `"${name}"`).join()},KeloEmoji,System` satisfies EmojiFamily;
