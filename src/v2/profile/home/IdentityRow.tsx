import { Pressable, Text, View } from 'react-native';

import { useLevel } from '@/contexts/LevelContext';
import { useClock } from '@/device/clock/useClock';
import { GearIcon } from '@/theme/icons/ProfileIcons';
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { diagOverall } from '@/v2/lib/diagnostic/scores';
import { initialsOf } from '@/v2/lib/rozadComments';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { joinedTexts } from './figures';
import { ScoreAvatar } from './ScoreAvatar';

/**
 * All but onPressGear may be missing. The default of 0 for longestStreak applies to undefined and
 * gives "0-day".
 */
type Props = {
  fullName?: string;
  email?: string;
  joined?: Date;
  longestStreak?: number;
  diagScores?: DiagnosticScores;
  onPressGear: () => void;
};

/** Who the member is, and since when. */
export function IdentityRow({ fullName, email, joined, longestStreak = 0, diagScores, onPressGear }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The level has its own source, so it can be absent while the props are filled. The badge then
  // reads "LVL –"; a level of 0 would still show as 0, because ?? replaces only null and
  // undefined.
  const { state } = useLevel();
  // The date is worked out in each render, as it depends on joined alone.
  const { date } = joinedTexts(joined);
  // The day count is handed to useClock as a function, so that it can be read again as time
  // passes, without new props.
  const days = useClock(() => joinedTexts(joined).days);
  // An empty name counts as missing because of ||, and "Your account" takes its place, while the
  // initials are made from an empty string. An empty email leaves out its line; the !! keeps the
  // bare string from being rendered outside a Text. diagOverall runs only when there are scores,
  // otherwise the avatar gets undefined.
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <ScoreAvatar
          initials={initialsOf(fullName ?? '').toUpperCase()}
          overall={diagScores && diagOverall(diagScores)}
        />
        <View style={styles.texts}>
          <Text numberOfLines={1} role="heading" aria-level={2} style={styles.name}>
            {fullName || 'Your account'}
          </Text>
          {!!email && (
            <Text numberOfLines={1} style={styles.email}>
              {email}
            </Text>
          )}
          <View style={styles.badges}>
            <View style={styles.badge}>
              <Text style={[styles.badgeText, styles.strong]}>{`LVL ${state?.level ?? '–'}`}</Text>
            </View>
            <View style={styles.badge}>
              <Text style={styles.badgeText}>
                <Text style={styles.strong}>{`${longestStreak}-day`}</Text> best streak
              </Text>
            </View>
          </View>
        </View>
        <Pressable
          role="button"
          aria-label="Settings"
          hitSlop={8}
          onPress={onPressGear}
          style={({ pressed }) => [styles.gear, pressed && styles.pressed]}
        >
          <GearIcon color={palette.profileGearIcon} />
        </Pressable>
      </View>
      <Text style={styles.joined}>
        {`Joined ${date} · `}
        <Text style={styles.joinedDays}>{days}</Text>
        {' Duzeru days'}
      </Text>
    </View>
  );
}

/**
 * The texts take the free width with flex: 1, so a long name is cut to one line instead of pushing
 * the gear out. The gear stays at the top through alignSelf, while the row centres the rest. The
 * badges wrap when they do not fit side by side.
 */
const useStyles = themed(({ palette }) => ({
  block: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  texts: { flex: 1, gap: 3 },
  name: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 21, color: palette.profileName },
  email: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13.5, color: palette.profileEmail },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 7, marginTop: 6 },
  badge: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: palette.profileBadgeBg,
  },
  badgeText: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12, color: palette.profileBadgeText },
  strong: { fontFamily: FONT_FAMILY_V2.bold, color: palette.profileBadgeBold },
  gear: {
    width: 42,
    height: 42,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
    backgroundColor: palette.profileGearBg,
  },
  pressed: { opacity: 0.6 },
  joined: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13.5, color: palette.profileJoined },
  joinedDays: { fontFamily: FONT_FAMILY_V2.bold, color: palette.profileJoinedBold },
}));
