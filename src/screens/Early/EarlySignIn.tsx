import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { GoogleAuthProvider, signInWithCredential } from 'firebase/auth';

import { enterShell } from '@/navigation/navigationRef';
import { localBackend } from '@/projectConfig';
import { auth } from '@/services/firebase';

/** Signs in as a demo person until the sign-in screens are here. */
export default function EarlySignIn() {
  const [people, setPeople] = useState<{ key: string; name: string; email: string }[]>([]);

  useEffect(() => {
    if (!process.env.EXPO_PUBLIC_LOCAL_BACKEND || !localBackend) return;
    const { fetchDemoPeople } = require('@/local') as typeof import('@/local');
    fetchDemoPeople(localBackend.address).then((answer) => setPeople(answer.people));
  }, []);

  async function signIn(email: string) {
    if (!process.env.EXPO_PUBLIC_LOCAL_BACKEND) return;
    const { makeUpToken } = require('@/local') as typeof import('@/local');
    await signInWithCredential(auth(), GoogleAuthProvider.credential(makeUpToken('google', email)));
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
