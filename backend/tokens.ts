/** Who somebody is, as a signed text. The SDK reads the payload only; the backend believes nothing but its own. */
import { createHmac, timingSafeEqual } from 'crypto';

import type { Tokens } from './types';

export type Claims = { sub: string; aud: string; iat: number; exp: number; [name: string]: unknown };

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

/**
 * `timingSafeEqual` throws when the lengths differ, so they are compared first, in bytes rather
 * than characters.
 */
export function sameText(one: string, other: string) {
  const [a, b] = [Buffer.from(one), Buffer.from(other)];
  return a.length === b.length && timingSafeEqual(a, b);
}

export function createTokens(secret: string) {
  const seal = (text: string) => createHmac('sha256', secret).update(text).digest('base64url');

  // `more` is spread first, so it cannot replace the four claims set here. Times are whole
  // seconds: issued at 1000 for 60 seconds, a token has `exp` 1060.
  function issue(purpose: string, uid: string, seconds: number, more: object = {}) {
    const now = Math.floor(Date.now() / 1000);
    const claims: Claims = { ...more, sub: uid, aud: purpose, iat: now, exp: now + seconds };
    const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
    return `${text}.${seal(text)}`;
  }

  function read(purpose: string, token: unknown): Claims | undefined {
    if (typeof token !== 'string') return undefined;
    const [head, body, seen] = token.split('.');
    // The seal covers head and body exactly as they were sent, and is compared before the body is
    // parsed. Text that was not sealed with this secret therefore never reaches `JSON.parse`.
    if (!body || !seen || !sameText(seal(`${head}.${body}`), seen)) return undefined;
    const claims = JSON.parse(Buffer.from(body, 'base64url').toString()) as Claims;
    // A token made for one purpose is refused for another, even with a valid seal, and it ends at
    // the very second of `exp`.
    return claims.aud === purpose && claims.exp > Date.now() / 1000 ? claims : undefined;
  }

  const tokens: Tokens = {
    sign: (purpose, uid, seconds) => issue(purpose, uid, seconds),
    check: (purpose, token) => read(purpose, token)?.sub,
  };
  return { ...tokens, issue, read, seal };
}

export type Sealer = ReturnType<typeof createTokens>;
