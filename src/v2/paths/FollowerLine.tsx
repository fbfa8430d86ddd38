import { Text, View } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { PeopleIcon } from '@/v2/theme/icons/LineIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

type Props = { memberCount: number; joinedThisWeek: number };

export function FollowerLine({ memberCount, joinedThisWeek }: Props) {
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

const useStyles = themed(({ palette }) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1, fontFamily: FONT_FAMILY_V2.medium, fontSize: 14, color: palette.pathsSocialText },
  count: { fontFamily: FONT_FAMILY_V2.bold, color: palette.pathsTitle },
  week: { color: palette.pathsSocialWeek },
}));
