/*
 * Shows the known people as buttons above a field for another e-mail, and reports the account that
 * was picked through `onChoose`. A press on a person hands that person over at once. A typed
 * address stays in local state and is handed on when it looks like an e-mail, so it arrives
 * without a name. Nothing is stored or closed here; the caller decides what follows a choice.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { fontFamily } from '@/device/fonts';
import type { DemoPerson } from '@/local';
import { useV2ColorScheme } from '@/theme/colorScheme';

export type ChosenAccount = { email: string; name?: string };

/**
 * `people` may be empty. Then the field for a typed address is all that can be used.
 */
type Props = { people: readonly DemoPerson[]; onChoose: (account: ChosenAccount) => void };

const LOOKS = {
  dark: { name: '#FFFFFF', email: '#AEB9CB', field: '#FFFFFF12', edge: '#FFFFFF1F', hint: '#8E9BB0' },
  light: { name: '#0E1A2B', email: '#55627A', field: '#0E1A2B0A', edge: '#0E1A2B1F', hint: '#6A768C' },
} as const;

export function AccountChooser({ people, onChoose }: Props) {
  const look = LOOKS[useV2ColorScheme()];
  const [typed, setTyped] = useState('');
  // The field keeps showing the raw text, while the check and the callback use this trimmed copy,
  // so a pasted space at either end does no harm.
  const email = typed.trim();
  const isEmail = /^\S+@\S+\.\S+$/.test(email);
  // The check is repeated here because the keyboard's submit key calls this too, and the disabled
  // button doesn't stop that.
  const choose = () => isEmail && onChoose({ email });

  return (
    <View style={styles.list}>
      {people.map((person) => (
        <Pressable
          key={person.key}
          role="button"
          onPress={() => onChoose(person)}
          style={({ pressed }) => [styles.person, { backgroundColor: look.field }, pressed && styles.pressed]}
        >
          <Text style={[styles.name, { color: look.name }]}>{person.name}</Text>
          <Text style={[styles.email, { color: look.email }]}>{person.email}</Text>
        </Pressable>
      ))}
      <View style={styles.other}>
        <TextInput
          aria-label="Another e-mail"
          placeholder="Another e-mail"
          placeholderTextColor={look.hint}
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={choose}
          autoCapitalize="none"
          autoCorrect={false}
          inputMode="email"
          style={[styles.field, { color: look.name, borderColor: look.edge }]}
        />
        <Pressable
          role="button"
          disabled={!isEmail}
          onPress={choose}
          style={[styles.use, { backgroundColor: look.field }, !isEmail && styles.off]}
        >
          <Text style={[styles.name, { color: look.name }]}>Use</Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8, marginTop: 12 },
  person: { paddingHorizontal: 16, paddingVertical: 10, borderRadius: 16 },
  pressed: { opacity: 0.7 },
  name: { fontFamily: fontFamily('EuclidCircularB-Semibold'), fontSize: 15, lineHeight: 20 },
  email: { fontFamily: fontFamily('EuclidCircularB-Regular'), fontSize: 13, lineHeight: 18 },
  other: { flexDirection: 'row', gap: 8 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingHorizontal: 16,
    borderRadius: 16,
    borderWidth: 1,
    fontFamily: fontFamily('EuclidCircularB-Regular'),
    fontSize: 15,
  },
  use: {
    height: 48,
    paddingHorizontal: 18,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  off: { opacity: 0.45 },
});
