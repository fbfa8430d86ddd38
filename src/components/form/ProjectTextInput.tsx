import { useRef, useState, type ComponentType, type ReactNode, type Ref, type RefObject } from 'react';
import { Pressable, StyleSheet, TextInput, View, type TextInputProps } from 'react-native';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { EyeIcon } from './EyeIcon';

export type InputRef = RefObject<TextInput | null>;

type Props = Pick<
  TextInputProps,
  | 'placeholder'
  | 'placeholderTextColor'
  | 'defaultValue'
  | 'value'
  | 'multiline'
  | 'maxLength'
  | 'autoCapitalize'
  | 'returnKeyType'
  | 'keyboardType'
  | 'textContentType'
  | 'autoComplete'
  | 'editable'
  | 'blurOnSubmit'
  | 'inputAccessoryViewID'
> & {
  ref?: InputRef;
  /** For screen readers, where there is no placeholder. */
  label?: string;
  /** Called with the text after every change. */
  setValue?: (value: string) => void;
  /** Changes the typed text before `setValue` gets it. */
  shouldChangeText?: (text: string) => string | undefined;
  /** Hidden at first, with an eye that shows it. */
  isPassword?: boolean;
  /** The text in the field was refused. */
  isInvalid?: boolean;
  Icon?: ComponentType;
  hasIcon?: boolean;
  /** Stands at the field's right end. */
  right?: ReactNode;
  paddingLeft?: number;
  backgroundColor?: string;
  textColor?: string;
  onSubmit?: () => void;
  onBlur?: () => void;
  onFocus?: (input?: InputRef) => void;
};

/** The older interface's text field. */
export function ProjectTextInput({
  ref,
  label,
  setValue,
  shouldChangeText,
  isPassword = false,
  isInvalid = false,
  Icon,
  hasIcon = false,
  right,
  paddingLeft = 32,
  backgroundColor = COLORS.blues.veryDark,
  textColor = COLORS.white,
  placeholderTextColor = COLORS.greyV2,
  autoCapitalize = 'none',
  onSubmit,
  onBlur,
  onFocus,
  ...input
}: Props) {
  const own = useRef<TextInput>(null);
  const [isHidden, setHidden] = useState(isPassword);
  const [rightWidth, setRightWidth] = useState(0);
  const isOnWhite = backgroundColor === COLORS.white;
  return (
    <View style={[styles.row, { backgroundColor }, isInvalid && styles.invalid]}>
      {Icon && (
        <View style={styles.icon}>
          <Icon />
        </View>
      )}
      <TextInput
        {...input}
        ref={(ref ?? own) as Ref<TextInput>}
        aria-label={label ?? input.placeholder}
        aria-invalid={isInvalid || undefined}
        autoCapitalize={autoCapitalize}
        placeholderTextColor={placeholderTextColor}
        secureTextEntry={isHidden}
        onChangeText={(text) => setValue?.(shouldChangeText ? shouldChangeText(text) || '' : text)}
        onSubmitEditing={onSubmit}
        onBlur={onBlur}
        onFocus={() => onFocus?.(ref)}
        style={[
          styles.input,
          { color: textColor, paddingLeft: hasIcon ? 16 : paddingLeft },
          isPassword && styles.besideToggle,
          rightWidth > 0 && { paddingRight: rightWidth },
          input.multiline && styles.several,
        ]}
      />
      {right && (
        <View onLayout={({ nativeEvent }) => setRightWidth(nativeEvent.layout.width)} style={styles.right}>
          {right}
        </View>
      )}
      {isPassword && (
        <Pressable
          role="button"
          aria-label={isHidden ? 'Show password' : 'Hide password'}
          onPress={() => setHidden(!isHidden)}
          style={styles.toggle}
        >
          <EyeIcon isOpen={!isHidden} color={isOnWhite ? COLORS.greyV2 : COLORS.greys.medium} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderRadius: RADIUS.default },
  invalid: { boxShadow: `inset 0 0 0 2px ${COLORS.pink}` },
  icon: { marginLeft: 16 },
  input: {
    ...font.inputField.label,
    flex: 1,
    // Browsers give a text field a width of its own. Without this it would push the eye out of the row.
    minWidth: 0,
    paddingVertical: 18,
    paddingRight: 16,
    borderRadius: RADIUS.default,
  },
  besideToggle: { paddingRight: 52 },
  // Lies over the field, not beside it, so that the ring around a focused field goes round both.
  right: { position: 'absolute', right: 0 },
  several: { minHeight: 132, textAlignVertical: 'top' },
  toggle: {
    position: 'absolute',
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
