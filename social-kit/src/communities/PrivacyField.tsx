/*
 * Draws the privacy choices of a community as a radio group. It keeps no choice of its own: the
 * chosen value comes in from the caller, and a press only reports the pressed one through
 * onChange. The mark therefore moves once the caller passes the new value back.
 */
import { Pressable, Text, View } from 'react-native';

import { choiceKeys } from '@/device/choiceKeys';
import { KitIcon } from '../elements/KitIcon';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import type { Privacy } from './communityForm';

/**
 * The const assertion keeps each privacy a literal type. Widened to string, it would no longer fit
 * the Privacy that onChange takes. The order here is the order on the screen.
 */
const choices = [
  {
    privacy: 'public',
    label: 'Public',
    icon: 'publicIcon',
    size: 20,
    note: 'Anyone can join, view, and search the posts in this community.',
  },
  {
    privacy: 'private',
    label: 'Private',
    icon: 'privateIcon',
    size: 22,
    note: 'Only members invited by the moderators can join, view, and search the posts in this community.',
  },
] as const;

/**
 * Without a privacy no row matches, and both show the empty circle until one is pressed.
 */
type Props = { privacy?: Privacy; onChange: (privacy: Privacy) => void };

/** Who finds a community and reads it. */
export function PrivacyField({ privacy: chosen, onChange }: Props) {
  const styles = useStyles();
  const { base, baseShade3, primary } = useKitTheme();
  return (
    <View role="radiogroup" aria-label="Privacy">
      {choices.map(({ privacy, label, icon, size, note }) => (
        <Pressable
          key={privacy}
          role="radio"
          aria-label={label}
          aria-checked={privacy === chosen}
          onPress={() => onChange(privacy)}
          {...choiceKeys}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <View style={styles.disc}>
            <KitIcon name={icon} color={base} width={size} height={size} />
          </View>
          <View style={styles.words}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.note}>{note}</Text>
          </View>
          {privacy === chosen ? (
            <KitIcon name="radioOn" color={primary} width={20} height={20} />
          ) : (
            <KitIcon name="radioOff" color={baseShade3} width={24} height={24} style={styles.off} />
          )}
        </Pressable>
      ))}
    </View>
  );
}

/**
 * The empty circle is drawn 24 wide and the chosen one 20. The margin of -2 on each side of the
 * empty one makes it take up 24 - 4 = 20, so the words beside it don't shift when the choice
 * changes.
 */
const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  pressed: { opacity: 0.6 },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.line,
  },
  words: { flex: 1, gap: 2 },
  label: { fontFamily: FONTS.semibold, fontSize: 16, color: colors.base },
  note: { fontFamily: FONTS.regular, fontSize: 14, lineHeight: 20, color: colors.base, opacity: 0.7 },
  off: { margin: -2 },
}));
