/*
 * Shows a text with its mentions and links and, once a preview for the first address is there, a
 * card below it that opens the page. The text does not wait for the preview: RenderTextWithMention
 * draws it at once, and the card fades in later. useLinkPreview supplies the data for the address
 * that firstLink finds, and a missing preview means no card.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import type { MentionPosition } from 'social-client/types';

import { openAddress } from '@/device/links';
import { Picture } from '@/device/pictures/Picture';
import { previewLinkDefaultBackground } from '../configAssets/images';
import { useLinkPreview } from '../data/linkPreview';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { RenderTextWithMention } from './RenderTextWithMention';
import { firstLink } from './textSegments';

/**
 * numberOfLines is passed on as it is; when undefined, the default of RenderTextWithMention
 * applies.
 */
type Props = { text: string; mentionPositionArr?: readonly MentionPosition[]; numberOfLines?: number };

/**
 * Takes what stands between the scheme's two slashes and the next slash, question mark or hash, so
 * a port stays part of it. Upper and lower case both match. An address with another scheme gives
 * an empty string instead of an error.
 */
const hostOf = (address: string) => /^https?:\/\/([^/?#]*)/i.exec(address)?.[1] ?? '';

/** A text, and below it the page behind its first address. */
export const LinkPreview = memo(function LinkPreview({ text, mentionPositionArr, numberOfLines }: Props) {
  const styles = useStyles();
  // Needed as a plain value, because Picture takes its color as a prop and not from the style
  // sheet.
  const { line } = useKitTheme();
  // Called on each draw, also for a text without an address, since a hook must not stand behind a
  // condition.
  const preview = useLinkPreview(firstLink(text));
  return (
    <View>
      <RenderTextWithMention
        textPost={text}
        mentionPositionArr={mentionPositionArr}
        numberOfLines={numberOfLines}
      />
      {preview && (
        <Animated.View entering={FadeIn.duration(200)}>
          <Pressable
            role="link"
            onPress={() => void openAddress(preview.link)}
            style={({ pressed }) => [styles.card, pressed && styles.pressed]}
          >
            <Picture
              source={[preview.image, previewLinkDefaultBackground]}
              color={line}
              label={preview.title ?? 'Link preview'}
              style={styles.picture}
            />
            <View style={styles.texts}>
              <Text numberOfLines={1} style={styles.host}>
                {hostOf(preview.link)}
              </Text>
              {!!preview.title && (
                <Text numberOfLines={1} style={styles.title}>
                  {preview.title}
                </Text>
              )}
            </View>
          </Pressable>
        </Animated.View>
      )}
    </View>
  );
});

/**
 * `overflow: 'hidden'` cuts the picture to the card's rounded corners; without it the picture's
 * square corners would cover them.
 */
const useStyles = themed((colors) => ({
  card: {
    marginTop: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.line,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.8 },
  picture: { height: 168 },
  texts: { gap: 4, padding: 12 },
  host: { fontFamily: FONTS.regular, fontSize: 13, color: colors.quiet },
  title: { fontFamily: FONTS.bold, fontSize: 15, color: colors.base },
}));
