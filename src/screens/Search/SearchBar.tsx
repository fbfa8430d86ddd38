import { useRef } from 'react';
import { Keyboard, Pressable, StyleSheet, TextInput, View } from 'react-native';

import { AccountNavigationButton } from '@/components/frame/AccountNavigationButton';
import { SmallActivityIndicator } from '@/components/states/indicators';
import { useSystemBack } from '@/device/back';
import { COLORS } from '@/theme/colors';
import { BackIcon, SearchIcon } from '@/theme/icons/LineIcons';
import { ClearIcon } from '@/theme/icons/ProfileIcons';
import { IS_LARGER_SCREEN, RADIUS, STATUS_BAR_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';
import type { LibrarySearch } from './useLibrarySearch';

type Props = Omit<LibrarySearch, 'results'>;

/** The top of the library and of the mentors: whoever writes in it searches them. */
export function SearchBar({
  searchQuery,
  onChangeText,
  isSearchScreenOpen,
  setIsSearchScreenOpen,
  isLoadingData,
}: Props) {
  const field = useRef<TextInput>(null);

  function close() {
    onChangeText('');
    field.current?.blur();
    setIsSearchScreenOpen(false);
  }
  useSystemBack(close, isSearchScreenOpen);

  function clear() {
    onChangeText('');
    field.current?.focus();
  }

  return (
    <View style={styles.bar}>
      <View style={styles.box}>
        {isSearchScreenOpen ? (
          <Pressable role="button" aria-label="Back" onPress={close} style={styles.reach}>
            <BackIcon size={22} color={COLORS.white} />
          </Pressable>
        ) : (
          <SearchIcon size={20} color={COLORS.greys.medium} />
        )}
        <TextInput
          ref={field}
          value={searchQuery}
          onChangeText={onChangeText}
          onFocus={() => setIsSearchScreenOpen(true)}
          onSubmitEditing={Keyboard.dismiss}
          placeholder={
            isSearchScreenOpen ? 'Enter at least 3 letters to search' : 'What do you want to learn today?'
          }
          placeholderTextColor={COLORS.greys.medium}
          enterKeyHint="search"
          autoCorrect={false}
          style={[styles.field, !searchQuery && !IS_LARGER_SCREEN && styles.narrow]}
        />
        {isLoadingData && <SmallActivityIndicator />}
        {!isLoadingData && isSearchScreenOpen && !!searchQuery && (
          <Pressable role="button" aria-label="Clear search" onPress={clear} style={styles.reach}>
            <ClearIcon color={COLORS.greys.medium} />
          </Pressable>
        )}
      </View>
      <AccountNavigationButton />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: STATUS_BAR_HEIGHT + 16,
    marginHorizontal: 16,
    marginBottom: 8,
  },
  box: {
    flex: 1,
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: RADIUS.default,
    borderColor: COLORS.greys.prettyDark,
  },
  field: {
    ...font.paragraph,
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    color: COLORS.white,
    // The box around the field shows the focus. Without `solid` browsers draw a ring of their own, whatever its width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  /** Makes the touch area as large as a finger, without moving the small drawing in it. */
  reach: { margin: -12, padding: 12 },
  // On a small phone the placeholder would not fit into the field otherwise.
  narrow: { fontSize: 12, letterSpacing: -0.2 },
});
