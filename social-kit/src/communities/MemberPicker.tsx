/*
 * Lets the user search for people, tick them and hand them over with Done. Two texts are kept
 * apart: the one in the field and the name the query asks for, which follows only when a search is
 * worth it. The answer goes through memberSections, which puts titles between the people and takes
 * the list of those to exclude. The ticked people are held separately from the answer, so they
 * outlast a new search.
 */
import { useRef, useState } from 'react';
import { Pressable, Text, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { UserRepository } from 'social-client/UserRepository';

import { useLastAnswer } from '../data/useLastAnswer';
import { useMany } from '../data/useMany';
import { FormHeader } from '../elements/FormHeader';
import { CircleCloseIcon, SearchIcon } from '../elements/icons';
import { LiveList } from '../elements/LiveList';
import { UserItem, type UserSummary } from '../elements/UserItem';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { memberSections } from './memberSections';
import { SelectedUserHorizontal } from './SelectedUserHorizontal';

type Props = {
  onClose: () => void;
  onSelect: (users: UserSummary[]) => void;
  initUserList?: readonly UserSummary[];
  excludeUserList?: readonly UserSummary[];
};

/** One or two letters would find nearly everybody. */
const isWorthAsking = (text: string) => text.length === 0 || text.length > 2;

/** Everybody by name, to be ticked. */
export function MemberPicker({ onClose, onSelect, initUserList = [], excludeUserList = [] }: Props) {
  const styles = useStyles();
  const { base, baseShade1 } = useKitTheme();
  const { top } = useSafeAreaInsets();
  // Copied once, when the picker mounts. A changed initUserList has no effect until it is mounted
  // again, and the caller's list is never altered.
  const [chosen, setChosen] = useState<UserSummary[]>([...initUserList]);
  const [text, setText] = useState('');
  const [displayName, setDisplayName] = useState('');
  const users = useLastAnswer(useMany(UserRepository.getUsers, { displayName, limit: 20 }));
  const field = useRef<TextInput>(null);
  // Compares ids, not objects: a person handed in at the start and the same person in an answer
  // are different objects.
  const isChosen = (user: UserSummary) => chosen.some(({ userId }) => userId === user.userId);

  // Typing "a", "an", "ann" asks only at "ann". Deleting back to "an" leaves the people for "ann"
  // in the list, and an empty field asks for everybody again.
  function type(typed: string) {
    setText(typed);
    if (isWorthAsking(typed)) setDisplayName(typed);
  }
  // Goes through type, so the empty text resets the query as well as the field. The pressed button
  // vanishes with the text, so the focus is put back into the field.
  function clear() {
    type('');
    field.current?.focus();
  }
  const drop = (user: UserSummary) => setChosen(chosen.filter(({ userId }) => userId !== user.userId));
  // Keeps just these four properties, so whatever else a list entry carries doesn't reach the
  // caller. A second press on the same person takes them out again.
  function toggle({ userId, displayName: name, avatarFileId, avatarCustomUrl }: UserSummary) {
    const user = { userId, displayName: name, avatarFileId, avatarCustomUrl };
    if (isChosen(user)) drop(user);
    else setChosen([...chosen, user]);
  }
  // Only this hands over the choice. The header's close button calls onClose alone, which drops
  // it. As Done is disabled while nobody is ticked, an empty list isn't sent.
  function finish() {
    onSelect(chosen);
    onClose();
  }

  // The search button and the keyboard's search key set the query directly, so a short name such
  // as "Bo" can still be looked up. Entries of the list are either titles or people, told apart by
  // the title property, and the keys of titles get a prefix to keep them apart from user ids.
  // While there is no data, undefined is passed on and no sections are made.
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <FormHeader
        title="Select Member"
        onClose={onClose}
        action={{ label: 'Done', onPress: finish, disabled: !chosen.length }}
      />
      <View style={styles.search}>
        <Pressable
          role="button"
          aria-label="Search"
          onPress={() => setDisplayName(text)}
          style={styles.searchButton}
        >
          <SearchIcon color={base} width={20} height={20} />
        </Pressable>
        <TextInput
          ref={field}
          aria-label="Search people"
          value={text}
          onChangeText={type}
          onSubmitEditing={() => setDisplayName(text)}
          autoCorrect={false}
          returnKeyType="search"
          style={styles.input}
        />
        {!!text && (
          <Pressable role="button" aria-label="Clear" onPress={clear} style={styles.searchButton}>
            <CircleCloseIcon color={baseShade1} width={20} height={20} />
          </Pressable>
        )}
      </View>
      {chosen.length > 0 && <SelectedUserHorizontal users={chosen} onDeleteUserPressed={drop} />}
      <LiveList
        live={{ ...users, data: users.data && memberSections(users.data, excludeUserList) }}
        keyOf={(entry) => ('title' in entry ? `section ${entry.title}` : entry.userId)}
        row={(entry) =>
          'title' in entry ? (
            <Text role="heading" style={styles.section}>
              {entry.title}
            </Text>
          ) : (
            <UserItem user={entry} isCheckmark={isChosen(entry)} onPress={toggle} />
          )
        }
        what="people"
        empty={<Text style={styles.nobody}>Nobody found</Text>}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

/**
 * On the web, the zero outline width removes the browser's own focus ring from the search field.
 */
const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 12,
    borderRadius: 12,
    backgroundColor: colors.line,
  },
  searchButton: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  input: {
    flex: 1,
    height: 44,
    fontFamily: FONTS.regular,
    fontSize: 16,
    color: colors.base,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  section: {
    paddingVertical: 8,
    paddingHorizontal: 16,
    fontFamily: FONTS.semibold,
    fontSize: 15,
    color: colors.quiet,
    backgroundColor: colors.line,
  },
  nobody: {
    padding: 40,
    fontFamily: FONTS.regular,
    fontSize: 15,
    textAlign: 'center',
    color: colors.quiet,
  },
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingBottom: 40 },
}));
