/*
 * Shows how many members follow a path and, when there are any, how many joined this week. The
 * figures come from the caller, and the exported height lets the caller hold the line's place
 * before they are there.
 */
import { Text, View } from 'react-native';

import { PeopleIcon } from '@/theme/icons/LineIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/**
 * The line's room is kept while the figures are being read: otherwise the lessons below would move under the finger.
 */
export const FOLLOWER_LINE_HEIGHT = 20;

type Props = { memberCount: number; joinedThisWeek?: number };

/**
 * In an English locale, 1200 and 35 read "1,200 on this path · +35 this week". With
 * `joinedThisWeek` absent or 0 the line ends after "path".
 */
export function FollowerLine({ memberCount, joinedThisWeek = 0 }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  return (
    <View style={styles.line}>
      <PeopleIcon size={18} color={palette.pathsSocialIcon} />
      <Text style={styles.text}>
        <Text style={styles.count}>{memberCount.toLocaleString()}</Text>
        {' on this path'}
        {joinedThisWeek > 0 && (
          <>
            {' · '}
            <Text style={styles.week}>{`+${joinedThisWeek.toLocaleString()} this week`}</Text>
          </>
        )}
      </Text>
    </View>
  );
}

/**
 * The height is a minimum, so that enlarged or wrapped text can still grow.
 */
const useStyles = themed(({ palette }) => ({
  line: { minHeight: FOLLOWER_LINE_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1, fontFamily: FONT_FAMILY_V2.medium, fontSize: 14, color: palette.pathsSocialText },
  count: { fontFamily: FONT_FAMILY_V2.bold, color: palette.pathsTitle },
  week: { color: palette.pathsSocialWeek },
}));
