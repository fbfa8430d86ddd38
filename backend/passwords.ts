/*
 * Turns a password into a random salt and a 32-byte scrypt hash, both kept as hex, and checks one
 * by hashing it again with the kept salt.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'crypto';

export type KeptPassword = { salt: string; hash: string };

const hashed = (password: string, salt: string) => scryptSync(password, Buffer.from(salt, 'hex'), 32);

export function keepPassword(password: string): KeptPassword {
  const salt = randomBytes(16).toString('hex');
  return { salt, hash: hashed(password, salt).toString('hex') };
}

/**
 * `timingSafeEqual` throws when the lengths differ, so a kept hash must hold 32 bytes.
 */
export const fitsPassword = (password: string, kept: KeptPassword) =>
  timingSafeEqual(hashed(password, kept.salt), Buffer.from(kept.hash, 'hex'));
