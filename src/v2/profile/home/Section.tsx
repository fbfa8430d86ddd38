/*
 * Frames one preview of the profile page: a heading with a link to the full list, and below it a
 * room for the content. What fills the room is chosen in a fixed order: the placeholder while
 * loading, then the retry, then the empty text, and the children only when none of these applies.
 * The caller may therefore pass several of them at once.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, Text, View } from 'react-native';

import { TryAgain } from '@/v2/components/TryAgain';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { SectionRoom } from './SectionRoom';

type Props = PropsWithChildren<{
  /**
   * Also names the section in `SectionRoom`, where the last height is remembered by member and
   * name. Two sections with the same title would share one height, and a new title starts without
   * one.
   */
  title: string;
  /** There is nothing to show yet. */
  isLoading: boolean;
  /** Of the children, where it is known before them. */
  height?: number;
  /** Shown in place of the children. */
  emptyText?: string;
  /** Its data could not be read. */
  onRetry?: () => void;
  onPressAll: () => void;
}>;

/** A short preview with the way to all of it. */
export function Section({ title, isLoading, height, emptyText, onRetry, onPressAll, children }: Props) {
  const styles = useStyles();
  return (
    <View>
      <SectionHead title={title} onPressAll={onPressAll} />
      <SectionRoom name={title} isLoading={isLoading} height={height}>
        {onRetry ? (
          <TryAgain onPress={onRetry} sentence="Couldn’t load this right now. Tap to try again." />
        ) : emptyText ? (
          <Text style={styles.line}>{emptyText}</Text>
        ) : (
          children
        )}
      </SectionRoom>
    </View>
  );
}

/**
 * Stands outside the room, so the way to the full list stays usable while the preview loads or
 * after it failed. The spoken label repeats the title, because "All" alone would sound the same in
 * every section.
 */
function SectionHead({ title, onPressAll }: Pick<Props, 'title' | 'onPressAll'>) {
  const styles = useStyles();
  return (
    <View style={styles.head}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      <Pressable role="button" aria-label={`All: ${title}`} hitSlop={12} onPress={onPressAll}>
        <Text style={styles.all}>All ›</Text>
      </Pressable>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12 },
  title: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 18, color: palette.profileSecHeadText },
  all: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: palette.profileAllText },
  line: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 14, lineHeight: 20, color: palette.profileRowMeta },
}));
