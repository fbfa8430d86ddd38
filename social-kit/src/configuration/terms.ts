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

/** Gives the name that a person is shown by, also when they have none: `nameOf(comment.creator)`. */
export function useNameOf() {
  const { member } = useConfig().terminology;
  return ({ displayName }: { displayName: string }) => displayName.trim() || member;
}
