import type { Connection } from '@/device/network/types';
import type { BufferConfig } from '@/device/video/types';

/** In rising order. */
export const NetworkQualityTier = { POOR: 0, FAIR: 1, GOOD: 2, EXCELLENT: 3 } as const;
export type NetworkTier = (typeof NetworkQualityTier)[keyof typeof NetworkQualityTier];

/** The slower the network, the more is fetched ahead and the later a video starts. */
export const BUFFER_CONFIGS: Record<NetworkTier, BufferConfig> = {
  [NetworkQualityTier.POOR]: {
    minBufferMs: 30_000,
    maxBufferMs: 120_000,
    bufferForPlaybackMs: 5000,
    bufferForPlaybackAfterRebufferMs: 10_000,
  },
  [NetworkQualityTier.FAIR]: {
    minBufferMs: 20_000,
    maxBufferMs: 90_000,
    bufferForPlaybackMs: 2500,
    bufferForPlaybackAfterRebufferMs: 5000,
  },
  [NetworkQualityTier.GOOD]: {
    minBufferMs: 15_000,
    maxBufferMs: 60_000,
    bufferForPlaybackMs: 1500,
    bufferForPlaybackAfterRebufferMs: 3000,
  },
  [NetworkQualityTier.EXCELLENT]: {
    minBufferMs: 10_000,
    maxBufferMs: 50_000,
    bufferForPlaybackMs: 750,
    bufferForPlaybackAfterRebufferMs: 1500,
  },
};

/** How far beside its place a seek of the scrubber may land, in milliseconds. */
export const SCRUBBER_TOLERANCE = 250;

export function tierOf({ kind, generation }: Connection): NetworkTier {
  if (kind === 'none' || generation === '2g') return NetworkQualityTier.POOR;
  if (generation === '3g') return NetworkQualityTier.FAIR;
  const isGoodAtMost = kind === 'unknown' || (kind === 'cellular' && generation !== '5g');
  return isGoodAtMost ? NetworkQualityTier.GOOD : NetworkQualityTier.EXCELLENT;
}
