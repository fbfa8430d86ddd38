/*
 * Shows the chosen users as a strip of avatars that scrolls sideways, where a press on one asks
 * the caller to take that user out. The list belongs to the caller, and nothing is removed from it
 * here. The visible name is cut to fit, while the accessibility label carries the whole one.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { useMouseDrag } from '@/device/scrolling/useMouseDrag';

import { CloseIcon } from '../elements/icons';
import { UserAvatar } from '../elements/UserAvatar';
import type { UserSummary } from '../elements/UserItem';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

const LONGEST = 10;

/** The name that is shown, also for somebody without one. */
export const wholeName = (name: string) => name || 'Display name';
/**
 * A name of exactly 10 characters stays as it is; "Maximiliana" has 11 and becomes "Maximilian..".
 * An empty name is short enough to reach wholeName, which puts the placeholder in.
 */
export const shortName = (name: string) =>
  name.length > LONGEST ? `${name.slice(0, LONGEST)}..` : wholeName(name);

type Props = { users: readonly UserSummary[]; onDeleteUserPressed: (user: UserSummary) => void };

/** Who is chosen so far. Each can be taken out again. */
export function SelectedUserHorizontal({ users, onDeleteUserPressed }: Props) {
  const styles = useStyles();
  const row = useRef<ScrollView>(null);
  useMouseDrag(row, 1, true);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.content}
    >
      {users.map((user) => (
        <Pressable
          key={user.userId}
          role="button"
          aria-label={`Remove ${wholeName(user.displayName)}`}
          onPress={() => onDeleteUserPressed(user)}
          style={({ pressed }) => [styles.item, pressed && styles.pressed]}
        >
          <UserAvatar user={user} />
          <View style={styles.cross}>
            <CloseIcon color="#FFFFFF" width={8} height={8} />
          </View>
          <Text numberOfLines={1} style={styles.name}>
            {shortName(user.displayName)}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * The row neither grows nor shrinks, so the strip keeps the height of its content within a column.
 * The cross starts from the middle of the item, 8 to the right, and so keeps its distance to the
 * centred avatar however wide the name makes the item.
 */
const useStyles = themed((colors) => ({
  row: { flexGrow: 0, flexShrink: 0 },
  content: { gap: 12, paddingVertical: 12, paddingHorizontal: 16 },
  item: { minWidth: 64, alignItems: 'center', gap: 4 },
  pressed: { opacity: 0.6 },
  cross: {
    position: 'absolute',
    top: -2,
    left: '50%',
    width: 20,
    height: 20,
    marginLeft: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  name: { fontFamily: FONTS.regular, fontSize: 13, color: colors.base },
}));
