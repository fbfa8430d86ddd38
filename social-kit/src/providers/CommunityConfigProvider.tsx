import { createContext, use, type PropsWithChildren } from 'react';

export type CommunityConfig = {
  /** The communities that every member belongs to from the start. */
  communityIds?: readonly string[];
  /** Joins those that this member was never joined to; true when there was one. Never fails. */
  joinCommunities?: (userId: string, communityIds: readonly string[]) => Promise<boolean>;
};

const CommunityConfigContext = createContext<CommunityConfig | undefined>(undefined);

export const CommunityConfigProvider = ({ children, ...config }: PropsWithChildren<CommunityConfig>) => (
  <CommunityConfigContext value={config}>{children}</CommunityConfigContext>
);

export function useCommunityConfig() {
  const config = use(CommunityConfigContext);
  if (!config) throw new Error('useCommunityConfig must be used within a CommunityConfigProvider');
  return config;
}
