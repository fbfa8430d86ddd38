/*
 * Lays out a card of fixed width: the name and count beside a ring, then the lessons in a list
 * that scrolls inside the card. The numbers arrive ready in `path`, so nothing is counted here. A
 * press in a row goes out through `onPlay` with both the row and the path. At 100 percent a banner
 * is put above the list and confetti is added after it, as the card's last child.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import type { CarouselLesson, CarouselPath } from './carouselPaths';
import { ConfettiOverlay } from './ConfettiOverlay';
import { CARD_WIDTH, MODULE_ROW_HEIGHT, VISIBLE_ROWS } from './layout';
import { ModuleRow } from './ModuleRow';

type Props = { path: CarouselPath; onPlay: (row: CarouselLesson, path: CarouselPath) => void };

/** One path with its lessons. */
export function PathCard({ path, onPlay }: Props) {
  // `progressPercentage` is a whole number from 0 to 100, while the ring is given a fraction: 3 of
  // 8 lessons come in as 38, shown as 38% and passed on as 0.38.
  const { displayName, lessons, progressCount, progressTotal, progressPercentage } = path;
  const isFinished = progressPercentage === 100;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.words}>
          <Text role="heading" aria-level={3} numberOfLines={1} style={styles.name}>
            {displayName}
          </Text>
          <Text style={styles.count}>{`${progressCount}/${progressTotal} lessons completed`}</Text>
        </View>
        <ProgressRing
          size={48}
          strokeWidth={4}
          progress={progressPercentage / 100}
          color={COLORS.blue}
          trackColor={COLORS.blueGrey2}
          label={`${displayName}, completed`}
        >
          <Text style={styles.percent}>{`${progressPercentage}%`}</Text>
        </ProgressRing>
      </View>
      {isFinished && <CompletionBanner />}
      <ScrollView
        nestedScrollEnabled
        scrollEnabled={lessons.length > VISIBLE_ROWS}
        showsVerticalScrollIndicator={false}
        style={styles.lessons}
      >
        {lessons.map((row, index) => (
          <ModuleRow
            key={row.lesson.id}
            item={row}
            index={index}
            isFirst={index === 0}
            isLast={index === lessons.length - 1}
            onPlay={() => onPlay(row, path)}
          />
        ))}
      </ScrollView>
      {isFinished && <ConfettiOverlay cardWidth={CARD_WIDTH} />}
    </View>
  );
}

/**
 * Being a const, it has no value until the module has run to this point. PathCard may name it
 * further up because it reads it only when it renders.
 */
const CompletionBanner = () => (
  <View style={styles.banner}>
    <Text aria-hidden>🎉</Text>
    <View style={styles.words}>
      <Text style={styles.bannerTitle}>Path Complete!</Text>
      <BalancedText style={styles.bannerText}>Amazing work — you finished every lesson.</BalancedText>
    </View>
  </View>
);

/**
 * The list grows to 68 * 7 = 476 at the most. Seven rows fit exactly, which is why scrolling is
 * switched on only from the eighth. Hidden overflow cuts what the card holds to its round corners.
 */
const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    padding: 16,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: COLORS.blueGrey4,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  words: { flex: 1, gap: 2 },
  name: { ...font.h4Bold, color: COLORS.white },
  count: { ...font.small, color: COLORS.greys.medium },
  percent: { ...font.smallBoldAlternative, fontSize: 11, color: COLORS.white },
  lessons: { maxHeight: MODULE_ROW_HEIGHT * VISIBLE_ROWS },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginBottom: 8,
    padding: 12,
    borderRadius: RADIUS.regular,
    backgroundColor: '#17402F',
  },
  bannerTitle: { ...font.paragraphBold, color: COLORS.white },
  bannerText: { ...font.small, color: COLORS.newGreenLight },
});
