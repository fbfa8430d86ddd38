/**
 * The parameters of an address, of whatever scheme. A later one replaces an earlier one of the same name. A broken
 * percent-escape throws: such a link can't be trusted in its other parts either.
 */
export function parseQueryParams(text: string): Record<string, string> {
  const [whole, query = whole] = text.split('?');
  return Object.fromEntries(
    query.split('&').map((pair) => {
      const [name, value = ''] = pair.split('=');
      return [name, decodeURIComponent(value)];
    }),
  );
}

/** Lists are written as one pair an element, `tags[]=a&tags[]=b`. Missing values are left out. */
export function createQueryStringFromHash(record?: Record<string, unknown>): string {
  const pairs = Object.entries(record ?? {}).flatMap(([name, value]): [string, unknown][] => {
    if (Array.isArray(value)) return value.filter(Boolean).map((element) => [name, element]);
    return value === undefined || value === null ? [] : [[name, value]];
  });
  const written = pairs.map(([name, value]) => {
    const brackets = Array.isArray(record?.[name]) ? '[]' : '';
    return `${encodeURIComponent(name)}${brackets}=${encodeURIComponent(String(value))}`;
  });
  return written.length ? `?${written.join('&')}` : '';
}
