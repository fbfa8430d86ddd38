/*
 * Draws a member's text with its mentions and addresses as pressable parts. textSegments cuts the
 * text into pieces, and whether one of them is a link or a mention decides between two ways of
 * drawing: an expandable text for plain ones, nested Text elements for the others. A press goes
 * through `open`, which leads to a profile or opens the address.
 */
import { memo } from 'react';
import { Text } from 'react-native';
import type { MentionPosition } from 'social-client/types';

import { openAddress } from '@/device/links';
import { ExpandableText } from '@/device/text/ExpandableText';
import { useKitNavigation } from '../navigation/routes';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { textSegments, type Segment } from './textSegments';

/**
 * numberOfLines has an effect on plain texts alone; one with a link or a mention is shown in full.
 */
type Props = { textPost: string; mentionPositionArr?: readonly MentionPosition[]; numberOfLines?: number };

/** A member's text. Mentions lead to their person, addresses open; a long text with neither is cut. */
export const RenderTextWithMention = memo(function RenderTextWithMention({
  textPost,
  mentionPositionArr,
  numberOfLines = 8,
}: Props) {
  const styles = useStyles();
  const navigation = useKitNavigation();
  const segments = textSegments(textPost, mentionPositionArr);

  // The expandable text has the text itself as its key, so a changed text mounts a new one, which
  // does not inherit whether the old one was unfolded.
  if (!segments.some(({ link, mention }) => link || mention))
    return (
      <ExpandableText
        key={textPost}
        text={textPost}
        textStyle={styles.text}
        linkStyle={styles.more}
        collapsedLines={numberOfLines}
      />
    );

  // A mention goes before a link, should a segment carry both.
  function open({ link, mention }: Segment) {
    // `push` opens another profile even over a profile, so that the way back leads there.
    if (mention) navigation.push('UserProfile', { userId: mention.userId });
    else if (link) void openAddress(link);
  }
  return (
    <Text selectable style={styles.text}>
      {segments.map((segment) =>
        segment.link || segment.mention ? (
          <Text key={segment.index} role="link" onPress={() => open(segment)} style={styles.marked}>
            {segment.text}
          </Text>
        ) : (
          segment.text
        ),
      )}
    </Text>
  );
});

/**
 * `marked` sets just the color, because a nested Text inherits font and size from the Text around
 * it.
 */
const useStyles = themed((colors) => ({
  text: { fontFamily: FONTS.regular, fontSize: 16, lineHeight: 24, color: colors.base },
  marked: { color: colors.primary },
  more: { fontFamily: FONTS.semibold, fontSize: 15, color: colors.primary },
}));
