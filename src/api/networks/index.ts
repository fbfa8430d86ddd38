import { executeCloudFunction } from '@/api';
import { parseContents } from '@/api/documents';
import { reader } from '@/api/reader';
import { queryDocuments } from '@/services/documents';
import { isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

/** A community that members are offered; `networkId` is its id in the social cloud. */
export type Network = { id: string; name: string; networkId: string };

const text = (value: unknown) => (typeof value === 'string' ? value : '');

export const getNetworks = reader('[NETWORKS] Error fetching networks:', [], async () =>
  parseContents(await queryDocuments('networks')).map(({ id, name, networkId }): Network => ({
    id: text(id),
    name: text(name),
    networkId: text(networkId),
  })),
);

export const getNetworkIds = async () =>
  (await getNetworks()).map(({ networkId }) => networkId).filter(Boolean);

/** What the signed-in member enters the social cloud with. Nothing when there is none to be had. */
export async function getRozadAuthToken(): Promise<string | undefined> {
  const answer = await executeCloudFunction<{ data?: { authToken?: string } }>('getRozadAuthToken');
  if (!isProjectError(answer)) return answer?.data?.authToken || undefined;
  log('[API]', 'getRozadAuthToken error', answer);
  return undefined;
}
