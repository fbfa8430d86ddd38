import { useBrandUserConfig } from '../providers/BrandUserProvider';

/** An account that speaks for the brand: by its id, or as an administrator with one of the brand's names. */
export const isBrandUser = (
  userId: string | undefined,
  roles: readonly string[] | undefined,
  displayName: string | undefined,
  brandUserNames: readonly string[],
) =>
  !!userId?.toLowerCase().includes('brand') ||
  (!!roles?.includes('global-admin') && !!displayName && brandUserNames.includes(displayName));

type Who = { userId?: string; userRoles?: readonly string[]; displayName?: string };

export function useIsBrandUser({ userId, userRoles, displayName }: Who) {
  const { brandUserNames } = useBrandUserConfig();
  return { isBrand: isBrandUser(userId, userRoles, displayName, brandUserNames) };
}
