/*
 * Draws a search field with a clear button, and an account button beside it. The search text is
 * not held here: edits go out through `onChangeQuery` and come back as `query`, which decides
 * whether the invitation or the clear button is shown. Only the focus is local state, and all it
 * changes is the border of the box.
 */
import { useState } from 'react';
import { Keyboard, Pressable, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LARGEST_TEXT } from '@/defines';
import { FittingText } from '@/device/text/FittingText';
import { SearchIcon } from '@/theme/icons/LineIcons';
import { ClearIcon } from '@/theme/icons/ProfileIcons';
import { AccountButton } from '@/v2/growth/AccountButton';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/**
 * Used twice: as the visible text over an empty field and as the field's accessible name. The
 * visible copy is `aria-hidden`, so that a screen reader does not meet the sentence twice.
 */
const INVITATION = 'What do you want to learn today?';

/**
 * The field is controlled. A parent that does not feed the new text back as `query` leaves the
 * field as it was, and clearing goes the same way, by sending an empty string.
 */
type Props = { query: string; onChangeQuery: (query: string) => void; onPressAvatar: () => void };

export function MentorsTopBar({ query, onChangeQuery, onPressAvatar }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // Added to the bar's own 10 of padding: with an inset of 47 the content starts at 57, and the
  // bar's background covers the inset as well.
  const { top } = useSafeAreaInsets();
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.bar, { paddingTop: top + 10 }]}>
      <View style={[styles.box, isFocused && styles.focused]}>
        <SearchIcon color={palette.mentorsSearchText} />
        <View style={styles.field}>
          <TextInput
            value={query}
            aria-label={INVITATION}
            enterKeyHint="search"
            autoCorrect={false}
            maxFontSizeMultiplier={LARGEST_TEXT}
            onChangeText={onChangeQuery}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            onSubmitEditing={Keyboard.dismiss}
            style={styles.input}
          />
          {!query && (
            // Not the field's own placeholder: that would be cut on narrow phones.
            <FittingText
              aria-hidden
              numberOfLines={1}
              minimumFontScale={0.6}
              maxFontSizeMultiplier={LARGEST_TEXT}
              style={styles.invitation}
            >
              {INVITATION}
            </FittingText>
          )}
        </View>
        {!!query && (
          <Pressable role="button" aria-label="Clear search" hitSlop={12} onPress={() => onChangeQuery('')}>
            <ClearIcon color={palette.mentorsSearchText} />
          </Pressable>
        )}
      </View>
      <AccountButton pulseKey={undefined} onPress={onPressAvatar} />
    </View>
  );
}

const useStyles = themed(({ palette, bucket }) => {
  // Shared by the input and the invitation, so that typed text appears where the invitation stood
  // and in the same size.
  const text = { fontFamily: FONT_FAMILY_V2.regular, fontSize: bucket === 'compact' ? 14.5 : 15.5 };
  return {
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 20,
      paddingBottom: 12,
      backgroundColor: palette.mentorsTopBg,
    },
    box: {
      flex: 1,
      height: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      paddingHorizontal: 16,
      borderWidth: 1,
      borderRadius: 24,
      borderColor: palette.mentorsSearchBorder,
      backgroundColor: palette.mentorsSearchBg,
    },
    focused: { borderColor: COLORS_V2.blue },
    field: { flex: 1, height: '100%', justifyContent: 'center' },
    input: {
      ...text,
      height: '100%',
      minWidth: 0,
      padding: 0,
      color: palette.mentorsSearchInputText,
      // The box shows the focus. Browsers draw their own ring at any width.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    invitation: {
      ...text,
      position: 'absolute',
      left: 0,
      right: 0,
      color: palette.mentorsSearchText,
      pointerEvents: 'none',
    },
  };
});
