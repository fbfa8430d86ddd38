/*
 * Shows a user as a row in one of two forms: with a round check mark, or with a button for a menu.
 * Both callbacks receive the whole user, so a list can share one function between its rows.
 * Memoizing helps as long as the user object and the callbacks keep their identity between
 * renders.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { User } from 'social-client/types';

import { useAuth } from '../session/AuthContextProvider';
import { useKitTheme } from '../theme/ThemeProvider';
import { ThreeDotsIcon } from './icons';
import { ResultRow } from './ResultRow';
import { RoundCheckbox } from './RoundCheckbox';

export type UserSummary = Pick<User, 'userId' | 'displayName' | 'avatarFileId' | 'avatarCustomUrl'>;

type Props = {
  user: UserSummary;
  isCheckmark?: boolean;
  /** Three dots in the place of the check mark. One's own row has none. */
  showThreeDot?: boolean;
  onPress?: (user: UserSummary) => void;
  onThreeDotTap?: (user: UserSummary) => void;
};

const LONGEST = 25;
/**
 * A name of 30 characters becomes its first 25 and two dots; one of exactly 25 stays whole.
 */
const cut = (name: string) => (name.length > LONGEST ? `${name.slice(0, LONGEST)}..` : name);

export const UserItem = memo(function UserItem({ user, isCheckmark, showThreeDot, ...press }: Props) {
  const { client } = useAuth();
  const { base } = useKitTheme();
  const { userId, displayName, avatarFileId, avatarCustomUrl } = user;
  const { onPress, onThreeDotTap } = press;
  // This is false on one's own row, and the row then has no action.
  const menu = userId !== client.userId && (
    <Pressable
      role="button"
      aria-label={`More about ${displayName}`}
      onPress={() => onThreeDotTap?.(user)}
      style={styles.dots}
    >
      <ThreeDotsIcon color={base} />
    </Pressable>
  );
  // The full name goes into name and just the label is cut; an empty name falls back to fixed
  // words. In the menu form isSelected is undefined and not false, as that form has no selection
  // to report. Without onPress the row receives undefined instead of a function that does nothing.
  return (
    <ResultRow
      type="user"
      id={userId}
      name={displayName}
      label={cut(displayName) || 'Display name'}
      avatarFileId={avatarFileId}
      avatarCustomUrl={avatarCustomUrl}
      isSelected={showThreeDot ? undefined : !!isCheckmark}
      onPress={onPress && (() => onPress(user))}
      end={!showThreeDot && <RoundCheckbox isChecked={isCheckmark} />}
      action={showThreeDot && menu}
    />
  );
});

const styles = StyleSheet.create({
  dots: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
});
