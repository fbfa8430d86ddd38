/*
 * Draws the row with the way back, the title and the save button, pushed down by the safe area at
 * the top. Its colours depend on whether it lies over a video and on the theme's scheme. The
 * bookmark follows `isSaved`, and a press only calls `onPressSave`, so the caller must pass the
 * new value back.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BalancedText } from '@/device/text/BalancedText';
import { BookmarkFilledIcon, BookmarkIcon } from '@/theme/icons/LineIcons';
import { BackButton } from '@/v2/components/BackButton';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { pillarColors, type PillarColor } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { RoundButton } from './RoundButton';

type Props = {
  title: string;
  color: PillarColor;
  isSaved: boolean;
  /**
   * `PlayerFrame` passes false again once the page is scrolled, although the lesson is still a
   * video.
   */
  isOverVideo: boolean;
  onPressSave: () => void;
  onBack: () => void;
};

export function PlayerHeader({ title, color, isSaved, isOverVideo, onPressSave, onBack }: Props) {
  const styles = useStyles();
  const { palette, scheme } = useV2Theme();
  const { top } = useSafeAreaInsets();
  // `cd` colours the title only on a light page away from a video. `c` fills the bookmark of a
  // saved lesson, over a video too.
  const { c, cd } = pillarColors(color);
  // A video's picture doesn't follow the theme, so over it the buttons get a fixed dark,
  // half-transparent ground and white icons.
  const background = isOverVideo ? 'rgba(10,18,28,0.55)' : palette.playerIconBtnBg;
  const icon = isOverVideo ? '#FFFFFF' : palette.playerIconBtnColor;
  return (
    <View style={[styles.header, { paddingTop: top + 12 }]}>
      <BackButton background={background} color={icon} onPress={onBack} />
      <BalancedText
        role="heading"
        aria-level={1}
        numberOfLines={2}
        style={[styles.title, { color: isOverVideo || scheme === 'dark' ? '#EEF4FB' : cd }]}
      >
        {title}
      </BalancedText>
      <RoundButton
        label="Save"
        size={40}
        corner={14}
        hitSlop={6}
        selected={isSaved}
        background={background}
        onPress={onPressSave}
      >
        {isSaved ? <BookmarkFilledIcon size={20} color={c} /> : <BookmarkIcon size={20} color={icon} />}
      </RoundButton>
    </View>
  );
}

const useStyles = themed(({ bucket }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingBottom: 10,
    paddingHorizontal: 20,
  },
  title: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: bucket === 'compact' ? 16.5 : 18,
    lineHeight: bucket === 'compact' ? 21 : 23,
    textAlign: 'center',
  },
}));
