/*
 * Shows the chosen members as chips that can be removed, with a button that opens the dialog for
 * choosing them. The list belongs to the parent: a removal and a new choice both hand a whole list
 * to onChange. Only whether the dialog is open is held here.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { FieldLabel } from '../elements/FieldLabel';
import { CloseIcon, PlusIcon } from '../elements/icons';
import { UserAvatar } from '../elements/UserAvatar';
import type { UserSummary } from '../elements/UserItem';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { AddMembersModal } from './AddMembersModal';
import { shortName, wholeName } from './SelectedUserHorizontal';

/**
 * The lists are readonly, so a change must come as a new array. onChange gets the complete list,
 * not just the person added or removed.
 */
type Props = { members: readonly UserSummary[]; onChange: (members: readonly UserSummary[]) => void };

/** Who belongs to a private community from the start. */
export function MembersField({ members, onChange }: Props) {
  const styles = useStyles();
  const { base, baseShade1 } = useKitTheme();
  // The dialog also receives the present members as its starting choice. Its answer can therefore
  // replace the list without losing those picked earlier.
  const [isChoosing, setChoosing] = useState(false);
  // A chip shows the short name, while its remove button is labelled with the whole one, so a
  // screen reader tells apart two people whose short names match. Removing the first of two
  // members passes on a list of one, and removing the last passes on an empty list; nothing here
  // prevents that.
  return (
    <View>
      <FieldLabel title="Add members" isRequired />
      <View style={styles.chips}>
        {members.map((member) => (
          <View key={member.userId} style={styles.chip}>
            <UserAvatar user={member} style={styles.avatar} />
            <Text numberOfLines={1} style={styles.name}>
              {shortName(member.displayName)}
            </Text>
            <Pressable
              role="button"
              aria-label={`Remove ${wholeName(member.displayName)}`}
              onPress={() => onChange(members.filter(({ userId }) => userId !== member.userId))}
              style={styles.remove}
            >
              <CloseIcon color={baseShade1} width={12} height={12} />
            </Pressable>
          </View>
        ))}
        <Pressable
          role="button"
          aria-label="Add members"
          onPress={() => setChoosing(true)}
          style={({ pressed }) => [styles.add, pressed && styles.pressed]}
        >
          <PlusIcon color={base} width={24} height={24} />
        </Pressable>
      </View>
      <AddMembersModal
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        onSelect={onChange}
        initUserList={members}
      />
    </View>
  );
}

/**
 * The remove button gives a chip its height of 44, of which the radius of 22 is half, so the ends
 * are round. It is also far larger than its icon of 12, which makes it easier to hit. A long name
 * shrinks and is cut to one line, so it can't push the button out of the chip.
 */
const useStyles = themed((colors) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 7,
    borderRadius: 22,
    backgroundColor: colors.line,
  },
  avatar: { width: 30 },
  name: { flexShrink: 1, fontFamily: FONTS.medium, fontSize: 14, color: colors.base },
  remove: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center' },
  add: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.line,
  },
  pressed: { opacity: 0.6 },
}));
