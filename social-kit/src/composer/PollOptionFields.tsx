/*
 * Edits the options of a poll as a list of text fields. The list belongs to the caller: typing,
 * adding and removing each build a new array for onChange, and the fields follow once it comes
 * back as options. Only the index of the newest field is kept here. The button for adding
 * disappears when MOST_OPTIONS is reached.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { CircleCloseIcon, PlusIcon } from '../elements/icons';
import { TextField } from '../elements/TextField';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { LONGEST_OPTION, MOST_OPTIONS } from './pollDraft';

/**
 * The arrays are readonly, so an edit never changes one in place: typing "c" over the second of
 * ['a', 'b'] hands over a new ['a', 'c'].
 */
type Props = { options: readonly string[]; onChange: (options: readonly string[]) => void };

/** What a poll lets its readers choose from. */
export function PollOptionFields({ options, onChange }: Props) {
  const styles = useStyles();
  const { primary, baseShade1 } = useKitTheme();
  /** The option that was added last: its field gets the focus. */
  const [newest, setNewest] = useState<number>();

  function add() {
    // The length before adding is the index of the new option: with two there, the new one gets 2.
    // It is set together with the new list because autoFocus counts only when a field mounts.
    setNewest(options.length);
    onChange([...options, '']);
  }
  return (
    <View style={styles.list}>
      {options.map((option, index) => (
        // The index can be the key: an option has no id, and its field holds nothing but its text.
        <View key={index} style={styles.row}>
          <TextField
            multiline
            autoFocus={index === newest}
            value={option}
            onChangeText={(text) => onChange(options.map((each, at) => (at === index ? text : each)))}
            placeholder="Add option"
            aria-label={`Option ${index + 1}`}
            maxLength={LONGEST_OPTION}
            error={
              option.length >= LONGEST_OPTION
                ? `You have reached ${LONGEST_OPTION} character limit`
                : undefined
            }
          />
          <Pressable
            role="button"
            aria-label={`Remove option ${index + 1}`}
            onPress={() => onChange(options.filter((_, at) => at !== index))}
            style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
          >
            <CircleCloseIcon color={baseShade1} width={20} height={20} />
          </Pressable>
        </View>
      ))}
      {options.length < MOST_OPTIONS && (
        <Pressable
          role="button"
          onPress={add}
          style={({ pressed }) => [styles.add, pressed && styles.pressed]}
        >
          <PlusIcon color={primary} width={20} height={20} />
          <Text style={styles.addText}>Add option</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The remove button is 44 wide around an icon of 20, which leaves (44 - 20) / 2 = 12 on each side.
 * The margin of -12 takes that back on the right, so the icon itself ends at the edge of the list.
 */
const useStyles = themed((colors) => ({
  list: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  remove: { width: 44, height: 48, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  add: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.line,
  },
  addText: { fontFamily: FONTS.semibold, fontSize: 16, color: colors.primary },
}));
