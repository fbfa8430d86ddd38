/*
 * A scrolling list of people who match the letters after an "@", drawn near the input field.
 * useSearch finds them and offers a function for the next page, which scrolling close to the end
 * calls. A press hands the person to `onPick`; inserting the name is left to the caller.
 */
import { ScrollView, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { keepsFocus } from '@/device/text/keepsFocus';
import { useSearch, type MentionCandidate } from '../data/search';
import { SearchItem } from '../elements/SearchItem';
import { themed } from '../theme/themed';

type Props = {
  /** The letters typed after the "@". */
  keyword: string;
  privateCommunityId?: string;
  onPick: (person: MentionCandidate) => void;
};

/** From here on the next ones are asked for. */
const NEAR_END = 50;

/** Whom a mention that is being typed may mean. */
export function MentionSuggestions({ keyword, privateCommunityId, onPick }: Props) {
  const styles = useStyles();
  const { searchResult, getNextPage } = useSearch(keyword, privateCommunityId);
  // Without a match the whole box goes, as its border would otherwise frame nothing.
  if (!searchResult.length) return null;

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // The height still hidden below the visible part. With 400 of content in a box of 180,
    // scrolled by 180, 40 are left, which is under NEAR_END and asks for more; scrolled by 100,
    // 120 are left and nothing happens.
    const left = contentSize.height - layoutMeasurement.height - contentOffset.y;
    // Runs for each reported scroll event near the end, so it may be called several times in a
    // row. Without a next page the call is skipped.
    if (left < NEAR_END) getNextPage?.();
  }
  return (
    <View {...keepsFocus} role="list" aria-label="People to mention" style={styles.box}>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="always"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={follow}
      >
        {searchResult.map((person) => (
          <SearchItem
            key={person.id}
            target={person}
            userProfileNavigateEnabled={false}
            onPress={() => onPick(person)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const useStyles = themed((colors) => ({
  box: {
    maxHeight: 180,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.line,
    overflow: 'hidden',
    backgroundColor: colors.background,
  },
}));
