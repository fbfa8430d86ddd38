import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { CustomImage } from '@/components/CustomImage';
import { PLAYER_BODY_MARGIN_HORIZONTAL } from '@/defines';
import { BalancedText } from '@/device/text/BalancedText';
import { useLessonWords } from '@/hooks/useLessonWords';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { LyricsDisplay } from './LyricsDisplay';

type Props = { content: Lesson; picture?: string; chapter: string; positionMs: number };

/** The lesson's picture and title; with a transcript both are small, and its words take the room. */
export function LessonCover({ content, picture, chapter, positionMs }: Props) {
  const { width, height } = useWindowDimensions();
  const words = useLessonWords(content);
  if (words)
    return (
      <View style={styles.area}>
        <View style={[styles.frame, styles.small]}>
          <CustomImage url={picture} style={styles.picture} />
        </View>
        <BalancedText role="heading" aria-level={1} numberOfLines={2} style={styles.smallTitle}>
          {content.title}
        </BalancedText>
        <LyricsDisplay lrcTranscript={words} positionMs={positionMs} />
      </View>
    );
  const side = Math.min(width * 0.6, height * 0.3);
  return (
    <View style={[styles.area, styles.centred]}>
      <View style={[styles.frame, styles.large, { height: side }]}>
        <CustomImage url={picture} style={styles.picture} />
      </View>
      <Text style={styles.chapter}>{chapter}</Text>
      <BalancedText role="heading" aria-level={1} style={styles.title}>
        {content.title}
      </BalancedText>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', paddingHorizontal: PLAYER_BODY_MARGIN_HORIZONTAL },
  centred: { justifyContent: 'center' },
  frame: {
    padding: 8,
    borderRadius: 20,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
    boxShadow: '0px 16px 40px rgba(0, 0, 0, 0.35)',
  },
  // On a small phone the picture gives way to the words.
  large: { flexShrink: 1, aspectRatio: 1 },
  small: { width: 78, height: 78, padding: 5, borderRadius: 16 },
  picture: { flex: 1, borderRadius: 12, overflow: 'hidden' },
  chapter: {
    ...font.smallMedium,
    marginTop: 20,
    marginBottom: 6,
    letterSpacing: 1.5,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: COLORS.greys.dark,
  },
  title: { ...font.h2Bold, lineHeight: 32, textAlign: 'center', color: COLORS.white },
  smallTitle: {
    ...font.paragraphBold,
    lineHeight: 20,
    marginTop: 10,
    marginBottom: 4,
    textAlign: 'center',
    color: COLORS.white,
  },
});
