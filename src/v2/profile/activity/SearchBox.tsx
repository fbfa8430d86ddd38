/*
 * Draws a search field whose text belongs to the caller. Each edit goes up through the callback
 * and comes back as the query, so the field shows nothing the caller has not accepted. Only the
 * focus is kept here, to colour the border.
 */
import { useState } from 'react';
import { Pressable, TextInput, View } from 'react-native';

import { SearchIcon } from '@/theme/icons/LineIcons';
import { ClearIcon } from '@/theme/icons/ProfileIcons';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/**
 * The callback gets the text as typed, blanks included, on each change, and an empty string from
 * the clear button. Trimming or waiting is left to the receiver.
 */
type Props = { query: string; onChange: (query: string) => void };

export function SearchBox({ query, onChange }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const [isFocused, setFocused] = useState(false);
  // The clear button shows only when there is more than blanks. The double negation turns the
  // trimmed text into a boolean, as an empty string must not end up directly in a View.
  return (
    <View style={[styles.box, isFocused && styles.focused]}>
      <SearchIcon color={palette.acSearchIcon} />
      <TextInput
        value={query}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onChangeText={onChange}
        placeholder="Search journal, reflections, notes, sessions…"
        aria-label="Search your activity"
        placeholderTextColor={palette.acSearchIcon}
        enterKeyHint="search"
        autoCorrect={false}
        autoCapitalize="none"
        style={styles.input}
      />
      {!!query.trim() && (
        <Pressable role="button" aria-label="Clear search" hitSlop={12} onPress={() => onChange('')}>
          <ClearIcon color={palette.acSearchIcon} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * Focus changes the border's colour but not its width, so nothing shifts. In the input, minWidth 0
 * lets it shrink below its natural width in browsers, which leaves room for the clear button.
 */
const useStyles = themed(({ palette, bucket }) => ({
  box: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 16,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: palette.acSearchBorder,
    backgroundColor: palette.acSearchBg,
  },
  focused: { borderColor: COLORS_V2.blue },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: bucket === 'compact' ? 14 : 15,
    color: palette.acSearchText,
    // The box shows the focus. Browsers draw their own ring at any width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
}));
