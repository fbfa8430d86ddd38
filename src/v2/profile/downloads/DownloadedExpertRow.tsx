/*
 * Shows one expert of the downloads as a bordered row, with the titles of the downloaded courses
 * above the name. It only displays: it holds no state and reacts to no press. Both texts are cut
 * to one line, so many courses don't make the row taller.
 */
import { Text, View } from 'react-native';

import { Picture } from '@/device/pictures/Picture';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import type { DownloadedExpertEntry } from './useRealDownloads';

export function DownloadedExpertRow({ expert }: { expert: DownloadedExpertEntry }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  return (
    <View style={styles.row}>
      {expert.imageUrl && (
        <Picture source={expert.imageUrl} color={palette.mentorsAvatarBg} style={styles.picture} />
      )}
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.courses}>
          {expert.courseTitles.join(', ')}
        </Text>
        <Text numberOfLines={1} style={styles.name}>
          {expert.name}
        </Text>
      </View>
    </View>
  );
}

/**
 * The hook stands below the component that uses it, which works because it is first called at
 * drawing, when the module has run. The hidden overflow in `row` cuts the square picture to the
 * rounded corners.
 */
const useStyles = themed(({ palette }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 12,
    borderWidth: 1,
    borderRadius: 16,
    overflow: 'hidden',
    borderColor: palette.dlItemBorder,
    backgroundColor: palette.dlItemBg,
  },
  picture: { width: 96, height: 96 },
  texts: { flex: 1, gap: 5, padding: 16 },
  courses: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 16, color: palette.dlName },
  name: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13.5, color: palette.dlMeta },
}));
