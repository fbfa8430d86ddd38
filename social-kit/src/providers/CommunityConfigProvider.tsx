import { createContext, use, type PropsWithChildren } from 'react';

export type CommunityConfig = {
  /** The communities that every member belongs to from the start. */
  communityIds?: readonly string[];
  /**
   * Joins the member to those communities to which they were never joined before. True if there was one. Never rejects.
   */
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
