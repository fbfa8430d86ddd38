/*
 * Draws the head of a path's page: the progress ring, the name as the page's main heading, and the
 * buttons for downloading and for all paths. It keeps no state: the numbers and the download's
 * status come from the caller, and presses go back to it.
 */
import { View } from 'react-native';

import { FittingText } from '@/device/text/FittingText';
import type { useCollectionDownload } from '@/hooks/useCollectionDownload';
import { DownloadButton } from '@/v2/components/DownloadButton';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { AllPathsButton } from './AllPathsButton';
import { PathProgressRing } from './PathProgressRing';

type Props = {
  name: string;
  done: number;
  total: number;
  pulseKey: number;
  /**
   * Names just the three members used here, so the hook's whole result can be passed as it is.
   */
  download: Pick<ReturnType<typeof useCollectionDownload>, 'state' | 'progress' | 'toggle'>;
  onPressAll: () => void;
};

export function PathHead({ name, done, total, pulseKey, download, onPressAll }: Props) {
  const styles = useStyles();
  const { palette, scale } = useV2Theme();
  // Both values go through the same scale key, so that the line height follows the font size.
  const titleSize = { fontSize: scale(25, 'fsPageTitle'), lineHeight: scale(28, 'fsPageTitle') };
  return (
    <View style={styles.head}>
      <PathProgressRing done={done} total={total} pulseKey={pulseKey} />
      <FittingText
        role="heading"
        aria-level={1}
        numberOfLines={2}
        minimumFontScale={0.85}
        style={[styles.title, titleSize]}
      >
        {name}
      </FittingText>
      <View style={styles.buttons}>
        <DownloadButton
          state={download.state}
          progress={download.progress}
          onPress={() => void download.toggle()}
          what="path"
          size={40}
          ringSize={26}
          color={palette.pathsAllBtnText}
          activeColor={palette.pathsDlOn}
          style={styles.download}
        />
        <AllPathsButton onPress={onPressAll} />
      </View>
    </View>
  );
}

/**
 * The basis of 126 is what the title claims when the row decides whether to wrap; after that it
 * grows into the space left. With an automatic basis, a long name would claim its full width and
 * push the buttons down on wider screens too.
 */
const useStyles = themed(({ palette }) => ({
  // The narrowest phones have the buttons beneath.
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  buttons: { flexDirection: 'row', gap: 8 },
  title: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 126,
    marginLeft: 4,
    fontFamily: FONT_FAMILY_V2.bold,
    color: palette.pathsTitle,
  },
  download: { borderRadius: 14, backgroundColor: palette.pathsAllBtnBg },
}));
