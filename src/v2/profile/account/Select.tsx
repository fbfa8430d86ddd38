/*
 * Draws a box that opens a list of options, while the parent holds both the value and whether the
 * list is open. A press on a closed box measures its place in the window, lets `opensUpwards` pick
 * the side, and only then asks the parent to open. A press on an option reports its code and
 * closes the list. The list is positioned absolutely and moves nothing around it, so whatever
 * wraps the field may have to be raised for it.
 */
import { useRef, useState } from 'react';
import {
  Pressable,
  Text,
  useWindowDimensions,
  View,
  type StyleProp,
  type View as ViewRef,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSystemBack } from '@/device/back';
import { CheckIcon, ChevronDownIcon } from '@/theme/icons/ProfileIcons';
import { asChosen } from '@/utils/asChosen';
import { TOP_BAR_HEIGHT } from '@/v2/components/TopBar';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import type { Palette } from '@/v2/theme/palettes';
import { fieldStyles } from './fieldStyles';
import { opensUpwards, ROW_HEIGHT } from './selectDirection';

type Props = {
  label: string;
  /** The current code. */
  value?: string;
  valueLabel?: string;
  options: Readonly<Record<string, string>>;
  onSelect: (code: string) => void;
  palette: Palette;
  style?: StyleProp<ViewStyle>;
  open: boolean;
  onToggle: () => void;
};

/** One choice of a few. Its list hangs over what is around it, on the side with room. */
export function Select({
  label,
  value,
  valueLabel,
  options,
  onSelect,
  palette,
  style,
  open,
  onToggle,
}: Props) {
  const box = useRef<ViewRef>(null);
  // Decided anew at each opening and then kept until the list closes.
  const [upwards, setUpwards] = useState(false);
  const { height: windowHeight } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // `onToggle` would open a closed list, so the hook is told whether there is one to close.
  useSystemBack(onToggle, open);

  function press() {
    if (open) {
      onToggle();
      return;
    }
    // The measures arrive in a callback. The side is set there together with the toggle, so the
    // list does not first appear on the wrong side.
    box.current?.measureInWindow((_x, top, _width, height) => {
      // Above the box, the page's bar would cover the list, and the list must not cover the label.
      const above = top - insets.top - TOP_BAR_HEIGHT - LABEL_ROOM;
      const below = windowHeight - insets.bottom - (top + height);
      // With a window of 800, a bottom inset of 34 and a box of 50 at 600, `below` is 116. Five
      // options need 5 * 44 + 2 = 222 but get 116 - 6 = 110, so the list goes up if `above` is
      // more than 110.
      setUpwards(opensUpwards(Object.keys(options).length, above, below));
      onToggle();
    });
  }

  const surface = { borderColor: palette.eaInputBorder, backgroundColor: palette.eaInputBg };
  return (
    <View style={[fieldStyles.field, style, open && styles.front]}>
      <Text style={[fieldStyles.label, { color: palette.eaLabelText }]}>{label}</Text>
      <View>
        <Pressable
          ref={box}
          role="button"
          aria-label={`${label}: ${valueLabel ?? 'Not set'}`}
          aria-expanded={open}
          onPress={press}
          style={[fieldStyles.box, surface]}
        >
          <Text
            numberOfLines={2}
            style={[
              fieldStyles.value,
              fieldStyles.grow,
              styles.value,
              { color: valueLabel ? palette.eaInputText : palette.eaLabelText },
            ]}
          >
            {valueLabel ?? 'Not set'}
          </Text>
          <ChevronDownIcon color={palette.eaLabelText} />
        </Pressable>
        {open && (
          <View style={[styles.list, upwards ? styles.above : styles.below, surface]}>
            {Object.entries(options).map(([code, text]) => (
              <Pressable
                key={code}
                role="button"
                {...asChosen(code === value)}
                onPress={() => {
                  // Picking the current option reports it again; the list closes either way.
                  onSelect(code);
                  onToggle();
                }}
                style={({ pressed }) => [styles.row, pressed && styles.pressed]}
              >
                <Text
                  numberOfLines={2}
                  style={[styles.text, { color: palette.eaInputText }, code === value && styles.current]}
                >
                  {text}
                </Text>
                {code === value && <CheckIcon color={palette.eaSaveText} />}
              </Pressable>
            ))}
          </View>
        )}
      </View>
    </View>
  );
}

/** The label over the box, with the spaces around it. */
const LABEL_ROOM = 32;

/**
 * `ROW_HEIGHT`, the border of 1 and the gap of 6 under the box are also counted in
 * selectDirection.ts. Changing them in one place only would make the list open on a side where it
 * does not fit.
 */
const styles = {
  // Where the box takes half a row, the longest answer needs two lines.
  value: { lineHeight: 19 },
  front: { zIndex: 10 },
  list: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 10,
    borderWidth: 1,
    borderRadius: 14,
    overflow: 'hidden',
    boxShadow: '0 12px 32px rgba(4,10,18,0.28)',
  },
  above: { bottom: '100%', marginBottom: LABEL_ROOM },
  below: { top: '100%', marginTop: 6 },
  row: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 15 },
  pressed: { opacity: 0.6 },
  text: { flex: 1, fontFamily: FONT_FAMILY_V2.regular, fontSize: 15.5, lineHeight: 19 },
  current: { fontFamily: FONT_FAMILY_V2.bold },
} as const;
