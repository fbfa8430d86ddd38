import { isPublicPage } from './isPublicPage';
import { pageWords } from './pageWords';

it.each([
  ['https://example.org/morning-pages', true],
  ['http://www.example.co.uk', true],
  ['https://me:secret@example.org', false],
  ['ftp://example.org', false],
  ['http://localhost:4700/__demo/reset', false],
  ['http://printer.local', false],
  ['http://router', false],
  ['http://192.168.0.1', false],
  ['http://2130706433', false],
  ['http://0x7f.1', false],
  ['http://[::1]/', false],
  ['not an address', false],
])('%s may be read: %s', (address, isAllowed) => expect(isPublicPage(address)).toBe(isAllowed));

it('reads what a page says of itself', () => {
  const page = `<html><head><title>Plain &amp; simple</title>
    <meta content='Three pages &#8211; by hand' property="og:description">
    <meta property="og:image" content="/cover.png"></head>`;
  expect(pageWords(page, 'https://example.org/a/b')).toEqual({
    title: 'Plain & simple',
    description: 'Three pages – by hand',
    image: 'https://example.org/cover.png',
  });
  expect(pageWords('<p>Nothing here', 'https://example.org')).toEqual({});
});
