import { useState } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';

type Props = {
  uri?: string | null;
  /** Stand in for a picture that is missing. */
  initials?: string;
  initialsSize?: number;
  /** For the one that a page opens with. It fades in when it is late; cards show theirs without that. */
  first?: boolean;
  /** Its size and corners. */
  style?: StyleProp<ViewStyle>;
};

/** A mentor's portrait. Until it is there, and for good without one, it has a ground of its own. */
export function MentorPicture({ uri, initials, initialsSize = 14, first = false, style }: Props) {
  const [failedUri, setFailedUri] = useState<string>();
  const isMissing = !uri || failedUri === uri;
  return (
    <View style={[styles.box, style]}>
      <Gradient colors={['#24435F', '#0E1D2D']} angle={180} style={StyleSheet.absoluteFill} />
      {isMissing && !!initials && (
        <Text aria-hidden allowFontScaling={false} style={[styles.initials, { fontSize: initialsSize }]}>
          {initials}
        </Text>
      )}
      {!!uri && (
        <Picture
          source={uri}
          first={first}
          fades={first}
          onLoad={() => setFailedUri(undefined)}
          onError={() => setFailedUri(uri)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  initials: { fontFamily: FONT_FAMILY_V2.bold, letterSpacing: 0.5, color: '#D6E7F6' },
});
