/*
 * Builds the player out of the shared player parts and feeds them from one playback that belongs
 * to this component. `DemoPlayback` writes into that playback, while the transport row, the seek
 * bar, the action row and the lyrics get the same object. `usePlayerPages` supplies the props of
 * the three pages and the writing props that the note field and the discussion use. Poll and
 * comments come from the card, or from the default content when the card's list is empty.
 */
import { useState } from 'react';

import { useSystemBack } from '@/device/back';
import { useIsDrawn } from '@/hooks/useIsDrawn';
import { ActionRow } from '@/v2/player/ActionRow';
import { LyricsWindow } from '@/v2/player/LyricsWindow';
import { NowPanel } from '@/v2/player/NowPanel';
import { createPlayback } from '@/v2/player/playback';
import { PlayerFrame } from '@/v2/player/PlayerFrame';
import { PlayerPage } from '@/v2/player/PlayerPage';
import { SeekBar } from '@/v2/player/SeekBar';
import { TakeawaysCard } from '@/v2/player/TakeawaysCard';
import { TransportRow } from '@/v2/player/TransportRow';
import type { PlayerScreenProps } from '@/v2/player/types';
import { usePlayerPages } from '@/v2/player/usePlayerPages';
import { DEFAULT_PLAYER_COMMENTS, DEFAULT_PLAYER_POLL } from './demoContent';
import { DemoNotesField } from './DemoNotesField';
import { DEMO_LINES, DemoPlayback } from './DemoPlayback';
import { DemoPollCard } from './DemoPollCard';
import { DemoReactions } from './DemoReactions';
import { MockDiscussionCard } from './MockDiscussionCard';

/** The player of a card without a lesson: it shows the card, and whatever is done here stays here. */
export default function DemoPlayer({ card, onClose, onOpenDiscussion }: PlayerScreenProps) {
  // `createPlayback` is passed uncalled, so React runs it for the first render only and the parts
  // keep sharing one object. A new one per render would cut them off from what was published.
  const [playback] = useState(createPlayback);
  // Set by the seek bar and read by `usePlayerPages`, so the pages know while a finger is moving
  // along the bar.
  const [isScrubbing, setScrubbing] = useState(false);
  const [isSaved, setSaved] = useState(false);
  const pages = usePlayerPages({ playback, hasPoll: true, isScrubbing });
  // Drops whatever arguments a caller passes, such as a press event, which `onClose` would
  // otherwise take for its options.
  const close = () => onClose();
  // The system's back leads to the same `close` as the frame's own button, and is tied to the
  // value of `useIsDrawn`.
  useSystemBack(close, useIsDrawn());

  return (
    <PlayerFrame
      title={card.title}
      color={card.color}
      pages={pages}
      isSaved={isSaved}
      onPressSave={() => setSaved(!isSaved)}
      onBack={close}
    >
      <DemoPlayback playback={playback} />
      <NowPanel
        pages={pages}
        buttons={
          <>
            <TransportRow playback={playback} isVideo={false} />
            <SeekBar playback={playback} isVideo={false} onScrubbing={setScrubbing} />
            <ActionRow playback={playback} title={card.title} isVideo={false}>
              <DemoReactions />
            </ActionRow>
          </>
        }
      >
        <LyricsWindow
          lines={DEMO_LINES}
          playback={playback}
          color={card.color}
          imageUrls={card.imageUrls ?? []}
        />
      </NowPanel>
      <PlayerPage {...pages.pageProps('takeaways')}>
        <TakeawaysCard takeaways={card.takes}>
          <DemoNotesField {...pages.writing} />
        </TakeawaysCard>
      </PlayerPage>
      <PlayerPage {...pages.pageProps('poll')}>
        <DemoPollCard poll={card.poll.opts.length ? card.poll : DEFAULT_PLAYER_POLL} />
      </PlayerPage>
      <PlayerPage isLast {...pages.pageProps('tail')}>
        <MockDiscussionCard
          comments={card.cmts.length ? card.cmts : DEFAULT_PLAYER_COMMENTS}
          onOpenDiscussion={onOpenDiscussion}
          onRevealInput={pages.writing.onRevealInput}
        />
      </PlayerPage>
    </PlayerFrame>
  );
}
