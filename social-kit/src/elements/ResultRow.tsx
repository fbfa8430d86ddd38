import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { asChosen } from '@/utils/asChosen';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { AvatarElement } from './AvatarElement';

type Props = PropsWithChildren<{
  type: 'user' | 'community';
  id?: string;
  name?: string;
  /** What stands there for the name, if that is another text. */
  label?: string;
  avatarFileId?: string;
  avatarCustomUrl?: string;
  before?: ReactNode;
  /** Right after the name. */
  marks?: ReactNode;
  /** At the right end, a part of the row. */
  end?: ReactNode;
  /** At the right end, a button of its own. */
  action?: ReactNode;
  onPress?: () => void;
  isSelected?: boolean;
}>;

/** A person or a community in a list: picture, name, and below it what the list has to say. */
export function ResultRow({ type, id, name, onPress, ...rest }: Props) {
  const styles = useStyles();
  const {
    label = name,
    avatarFileId,
    avatarCustomUrl,
    before,
    marks,
    end,
    action,
    isSelected,
    children,
  } = rest;
  return (
    <View style={styles.row}>
      <Pressable
        role={onPress && 'button'}
        {...asChosen(isSelected)}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => [styles.press, pressed && styles.pressed]}
      >
        <AvatarElement
          avatarId={avatarFileId}
          avatarCustomUrl={avatarCustomUrl}
          targetType={type}
          userId={id}
          displayName={name}
          style={styles.avatar}
        />
        <View style={styles.texts}>
          <View style={styles.top}>
            {before}
            <Text numberOfLines={1} style={styles.name}>
              {label}
            </Text>
            {marks}
          </View>
          {children}
        </View>
        {end}
      </Pressable>
      {action}
    </View>
  );
}

const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  press: {
    flex: 1,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingLeft: 16,
  },
  pressed: { opacity: 0.6 },
  avatar: { width: 40 },
  texts: { flex: 1, gap: 4 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, fontFamily: FONTS.semibold, fontSize: 15, color: colors.base },
}));
