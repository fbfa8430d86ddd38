import { useConfig } from './ConfigProvider';

/** What a community is called here. `lower` is for the middle of a sentence. */
export function useTerms() {
  const { community, communities } = useConfig().terminology;
  return {
    community,
    communities,
    lower: { community: community.toLowerCase(), communities: communities.toLowerCase() },
  };
}
