/*
 * Lists demo people from a local backend and signs in as the one pressed, with a made-up Google
 * token given to Firebase. Without the local module or its backend the list stays empty and there
 * is nothing to press.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { GoogleAuthProvider, signInWithCredential } from 'firebase/auth';

import { enterShell } from '@/navigation/navigationRef';
import { localBackend } from '@/projectConfig';
import { auth } from '@/services/firebase';

let local: typeof import('@/local') | undefined;
// A `require` inside the condition loads the module only when the variable is set; an `import` at
// the top would load it every time.
if (process.env.EXPO_PUBLIC_LOCAL_BACKEND) {
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  local = require('@/local') as typeof import('@/local');
}

/** Signs in as a demo person until the sign-in screens are here. */
export default function EarlySignIn() {
  const [people, setPeople] = useState<{ key: string; name: string; email: string }[]>([]);

  useEffect(() => {
    if (localBackend && local)
      local.fetchDemoPeople(localBackend.address).then((answer) => setPeople(answer.people));
  }, []);

  async function signIn(email: string) {
    if (!local) return;
    const token = local.makeUpToken('google', email);
    // The shell is entered only after Firebase has accepted the credential. If the sign-in is
    // rejected, the next line is not reached and the person stays here.
    await signInWithCredential(auth(), GoogleAuthProvider.credential(token));
    enterShell();
  }

  return (
    <View style={styles.screen}>
      {people.map(({ key, name, email }) => (
        <Pressable key={key} role="button" style={styles.button} onPress={() => signIn(email)}>
          <Text style={styles.text}>{name}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', gap: 12, padding: 24, backgroundColor: '#00111D' },
  text: { color: '#FFFFFF', fontSize: 17 },
  button: { padding: 16, borderRadius: 28, backgroundColor: '#12354A' },
});
