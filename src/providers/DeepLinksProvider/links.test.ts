/*
 * Checks reading expert addresses, turning link parameters into a deep link object, and parsing
 * and writing query strings. Each table row is an input with its exact expected result, and the
 * link domain comes from a mocked project configuration.
 */
import { createDeepLinkObject } from './createDeepLinkObject';
import { parseExpertMediaUrl } from './expertLinks';
import { createQueryStringFromHash, parseQueryParams } from './queryStrings';

// Jest hoists this call above the imports, so the parser already sees this domain when it loads.
jest.mock('@/projectConfig', () => ({
  ProjectConfig: { branch: { firstLink: 'go.example.org', alternateLink: '' } },
}));

// The address is split before it is decoded, so `abc%2F1` stays one segment and becomes `abc/1`.
// `%E0%A4%A` is a broken escape: decoding throws, and the parser answers undefined.
it.each([
  ['https://go.example.org/The-Mentor', { slug: 'thementor' }],
  ['HTTPS://GO.EXAMPLE.ORG/The%20Mentor/abc%2F1/?ref=x', { slug: 'thementor', mediaId: 'abc/1' }],
  ['https://go.example.org/the-mentor/abc/more', undefined],
  ['https://go.example.org/---', undefined],
  ['https://go.example.org/%E0%A4%A', undefined],
  ['https://elsewhere.example.org/the-mentor', undefined],
  ['https:///the-mentor', undefined],
])('%s asks for the expert %j', (address, request) => {
  expect(parseExpertMediaUrl(address)).toEqual(request);
});

it('reads what a link asks for; what was set when it was made wins', () => {
  expect(
    createDeepLinkObject('branch', {
      campaign: 'plain',
      $campaign: 'made',
      open_survey: '',
      $open_content: 'calm',
      '+click_timestamp': 17,
      other: 'x',
    }),
  ).toEqual({ source: 'branch', clickTimestamp: 17, campaign: 'made', openContent: 'calm' });
  expect(createDeepLinkObject('deeplink')).toEqual({ source: 'deeplink' });
});

// With a "?", only the text after it counts, hence just `b`. A value ends at its second "=", and
// "+" isn't read as a space.
it.each([
  ['kelo://push?open_survey=true&campaign=spring%20sale', { open_survey: 'true', campaign: 'spring sale' }],
  ['a=1=2&a=3+4?b=5', { b: '5' }],
  ['a=1=2&b=3+4', { a: '1', b: '3+4' }],
])('reads the parameters of %s', (text, parameters) => {
  expect(parseQueryParams(text)).toEqual(parameters);
});

it('writes lists as one pair an element', () => {
  expect(createQueryStringFromHash({ tags: ['a b', '', 'c'], none: null, count: 0 })).toBe(
    '?tags[]=a%20b&tags[]=c&count=0',
  );
  expect(createQueryStringFromHash({ none: undefined })).toBe('');
});
