/*
 * Asks for a role by its id and turns a null answer into undefined `data`.
 */
import { ask } from './core/session';

export type Role = { roleId: string; displayName: string };

/** Data for expert roles only. */
export const getRole = async (roleId: string): Promise<{ data?: Role }> => ({
  data: (await ask<Role | null>('getRole', { roleId })) ?? undefined,
});
