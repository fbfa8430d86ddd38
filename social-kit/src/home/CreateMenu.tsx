/*
 * Shows a round button that opens a small menu of post types right under itself. A press measures
 * the button in the window and stores the resulting place, and that one state says both whether
 * the menu is open and where it stands. Closing clears the place, whether by the backdrop, the
 * system's back or a choice. A choice is then reported to the parent, which decides what follows.
 */
import { useRef, useState } from 'react';
import { Pressable, Text, useWindowDimensions, View } from 'react-native';

import { useSystemBack } from '@/device/back';
import { Backdrop } from '@/device/modal/Backdrop';
import { Modal } from '@/device/modal/Modal';
import { PlusIcon } from '../elements/icons';
import { KitIcon } from '../elements/KitIcon';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { RoundButton } from './RoundButton';

/**
 * `as const` keeps the literal types, from which `PostType` is derived. A new entry here widens
 * that type as well, so code that compares post types has to be looked at too.
 */
const entries = [
  { type: 'post', label: 'Post', icon: 'postIconOutlined' },
  { type: 'poll', label: 'Poll', icon: 'pollIcon' },
] as const;

export type PostType = (typeof entries)[number]['type'];

/** From the top of the button to the menu. */
const DROP = 46;

type Props = {
  /** What a press does in the place of opening the menu. */
  onPressCreate?: () => void;
  /**
   * Called after the menu has been told to close, with the `type` of the pressed entry.
   */
  onChoose: (type: PostType) => void;
};

/** A "+" and, hanging from it, what can be written. */
export function CreateMenu({ onPressCreate, onChoose }: Props) {
  const styles = useStyles();
  const { base } = useKitTheme();
  const { width: windowWidth } = useWindowDimensions();
  const button = useRef<View>(null);
  // Undefined means closed. The object is also used directly as a style, so its keys must stay
  // valid style names.
  const [place, setPlace] = useState<{ top: number; right: number }>();
  const close = () => setPlace(undefined);
  useSystemBack(close, !!place);

  // The measures arrive in a callback, so the menu opens slightly after the press. The right edges
  // are aligned: in a window 400 wide, a button at left 340 and top 10 with a width of 40 gives
  // right 400 - 340 - 40 = 20 and top 10 + 46 = 56.
  const open = () =>
    button.current?.measureInWindow((left, top, width) =>
      setPlace({ top: top + DROP, right: windowWidth - left - width }),
    );

  return (
    <>
      <RoundButton
        ref={button}
        label="Create"
        testID="top_navigation/post_creation_button"
        isExpanded={!!place}
        onPress={onPressCreate ?? open}
      >
        <PlusIcon color={base} width={20} height={20} />
      </RoundButton>
      <Modal transparent visible={!!place} animationType="fade" onRequestClose={close} aria-label="Create">
        <Backdrop onPress={close} />
        <View role="menu" style={[styles.menu, place]}>
          {entries.map(({ type, label, icon }) => (
            <Pressable
              key={type}
              role="menuitem"
              onPress={() => {
                close();
                onChoose(type);
              }}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <KitIcon name={icon} color={base} width={22} height={19} />
              <Text style={styles.label}>{label}</Text>
            </Pressable>
          ))}
        </View>
      </Modal>
    </>
  );
}

const useStyles = themed((colors) => ({
  menu: {
    position: 'absolute',
    minWidth: 168,
    padding: 8,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.line,
    backgroundColor: colors.baseShade4,
    boxShadow: '0px 4px 12px rgba(0, 0, 0, 0.25)',
  },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 10,
  },
  pressed: { backgroundColor: colors.line },
  label: { fontFamily: FONTS.semibold, fontSize: 16, color: colors.base },
}));
