/*
 * Puts the day's question, when it converts to a card, in front of others from the reflection
 * list, and closes with a card that leads to more. The question comes in through props and the
 * others through useReflectionList, so the two can arrive at different times; an effect brings the
 * row back to its start when they do. The measured width only sizes the last card. Nothing is
 * drawn while there is neither a question nor a list.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import type { JournalQuestion } from '@/api/journal/types';
import type { ReflectionsRequest } from '@/contexts/ShellContext';
import { SnapList } from '@/device/scrolling/SnapList';
import type { SnapRef } from '@/device/scrolling/types';
import { getStartOfLocalDay } from '@/utils/dateFormat';
import { ReflectionCard } from '@/v2/components/ReflectionCard';
import { toRealReflection } from '@/v2/lib/realReflection';
import { themed } from '@/v2/theme/themed';
import { useMentorCardSizeV2, usePageWidthV2, useV2Theme } from '@/v2/theme/useV2Theme';
import { MoreReflectionsCard } from './MoreReflectionsCard';
import { SectionLabel } from './SectionLabel';
import { useReflectionList } from './useReflectionList';

/** The day's own question counts among them. */
const SHOWN = 6;

type Props = {
  /** The day's. */
  question?: JournalQuestion;
  date: Date;
  onPressMore: (request: ReflectionsRequest) => void;
  onRevealInput: (distance: number) => void;
};

/** The day's question, some more, and the way to all. */
export function ReflectionsRow({ question, date, onPressMore, onRevealInput }: Props) {
  const styles = useStyles();
  const { tokens, isTablet } = useV2Theme();
  const { width: cardWidth, height } = useMentorCardSizeV2();
  const pageWidth = usePageWidthV2();
  // The page width stands in until onLayout reports the real one. Off a tablet the last card takes
  // 60% of it, so 390 gives 234.
  const [width, setWidth] = useState(pageWidth);
  const { reflections } = useReflectionList();
  const ofDay = question && toRealReflection(question, true);

  // The day's question may also be in the list, so it is dropped here by key and never stands
  // twice. With it in front five others fit, without it six.
  const others = reflections.filter(({ key }) => key !== question?.key).slice(0, SHOWN - (ofDay ? 1 : 0));
  // When cards come in before it, a browser keeps the card in view that was in front. This goes back to the first one.
  const row = useRef<SnapRef>(null);
  // A number rather than the Date, so a new Date object for the same day neither runs the effect
  // again nor changes the card's key.
  const day = getStartOfLocalDay(date);
  // Runs when the day, its question or the count of others changes. The ref is empty while the row
  // draws nothing, hence the optional call.
  useEffect(() => row.current?.scrollToIndex(0, false), [day, ofDay?.key, others.length]);

  const cards = [...(ofDay ? [ofDay] : []), ...others];
  if (!cards.length) return null;

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View style={styles.label}>
        <SectionLabel icon="quote" text="REFLECTIONS" />
      </View>
      <SnapList
        ref={row}
        label="Reflections"
        data={[...cards, undefined]}
        keyOf={(card) => (card ? `${card.key} ${card.isOfDay ? day : ''}` : 'more')}
        itemSize={cardWidth}
        lastItemSize={isTablet ? 220 : Math.round(width * 0.6)}
        gap={10}
        inset={tokens.cardMx}
        isCentred
        isWhole
        render={(card) =>
          card ? (
            <ReflectionCard
              real={card}
              date={date}
              width={cardWidth}
              height={height}
              onRevealInput={onRevealInput}
            />
          ) : (
            <MoreReflectionsCard height={height} onPress={() => onPressMore({ leadKey: ofDay?.key, date })} />
          )
        }
      />
    </View>
  );
}

const useStyles = themed(() => ({ label: { paddingHorizontal: 22 } }));
