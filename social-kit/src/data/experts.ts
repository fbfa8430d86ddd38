import { getRole, type Role } from 'social-client/getRole';
import { UserRepository } from 'social-client/UserRepository';

import { log } from '@/utils/log';
import { readOnce } from './readOnce';
import { useOne } from './useOne';

export async function getRoleDetails(roleId: string): Promise<Role | undefined> {
  try {
    return (await getRole(roleId)).data;
  } catch (error) {
    log('Error fetching role details:', error);
    return undefined;
  }
}

export const isExpertRoleByApi = async (roleId: string) => (await getRoleDetails(roleId))?.roleId === roleId;

/** The first of these roles that the cloud knows as an expert's. */
const findExpertRole = readOnce(async (roleIds: readonly string[]) => {
  for (const roleId of roleIds) {
    const { data } = await getRole(roleId);
    if (data) return data;
  }
  return undefined;
});

/** Whether somebody is an expert, and of what. Not until it is known. */
export function useIsExpertUser({ userId }: { userId?: string }) {
  const { data: user } = useOne(UserRepository.getUser, userId || undefined);
  const { data: role } = useOne(findExpertRole, user?.roles.length ? user.roles : undefined);
  return role ? { isExpert: true, displayName: role.displayName, roleId: role.roleId } : { isExpert: false };
}
