import { Pressable, View } from 'react-native';

import { themed } from '../theme/themed';
import { PostIcon } from './icons';

type Props = { onPress?: () => void; isGlobalFeed?: boolean };

/** Writes a post, from above the end of a page. */
export function FloatingButton({ onPress, isGlobalFeed = true }: Props) {
  const styles = useStyles();
  return (
    <View style={[styles.place, isGlobalFeed && styles.wide]}>
      <Pressable
        role="button"
        aria-label="New post"
        onPress={onPress}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <PostIcon color="#FFFFFF" />
      </Pressable>
    </View>
  );
}

const useStyles = themed((colors) => ({
  place: { position: 'absolute', right: 10, bottom: 35, pointerEvents: 'box-none' },
  wide: { left: 0, alignItems: 'flex-end' },
  button: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 35,
    backgroundColor: colors.primary,
    boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.5)',
  },
  pressed: { opacity: 0.8 },
}));
