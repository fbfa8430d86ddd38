/** What a JSON Web Token says, unchecked: the sign-in service checks it. Throws on anything else. */
export function readClaims(token: string): Record<string, string | undefined> {
  const [, payload] = token.split('.');
  const bytes = atob(payload.replaceAll('-', '+').replaceAll('_', '/'));
  const text = [...bytes].map((byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join('');
  return JSON.parse(decodeURIComponent(text));
}
