/*
 * Gives `ProjectTextInput` the look of the sign-in screens and a preset chosen by `kind`. The
 * caller's props are spread last, so they win over the preset and the colours.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { ProjectTextInput } from '@/components/form/ProjectTextInput';
import { COLORS } from '@/theme/colors';
import { loginStyles } from './LoginComponents';

/**
 * `as const` keeps literal types such as 'words'. Otherwise they would widen to `string`, which is
 * too loose for props that take fixed values.
 */
const kinds = {
  name: { autoCapitalize: 'words', textContentType: 'name', autoComplete: 'name' },
  email: { keyboardType: 'email-address', textContentType: 'emailAddress', autoComplete: 'email' },
  password: { isPassword: true, textContentType: 'password', autoComplete: 'current-password' },
} as const;

type Props = ComponentProps<typeof ProjectTextInput> & { kind: keyof typeof kinds };

/** A field of the sign-in screens: white, with the keyboard and the suggestions that fit what it asks for. */
export const SignInField = ({ kind, ...input }: Props) => (
  <View style={loginStyles.input}>
    <ProjectTextInput
      hasIcon
      backgroundColor={COLORS.white}
      textColor={input.editable === false ? COLORS.greyV2 : COLORS.greys.veryDark}
      placeholderTextColor={COLORS.greys.medium}
      {...kinds[kind]}
      {...input}
    />
  </View>
);
