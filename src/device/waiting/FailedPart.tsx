/*
 * Draws a message with a button to try again and, if there is a way back, one for that. Being
 * drawn also counts as the end of a sign-in's wait, because the screen that was expected won't
 * report its own arrival.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { FilledText } from '@/device/text/FilledText';
import { arrive } from './arrival';

type Props = { text: string; onRetry: () => void; onBack?: () => void };

/** Shown in place of a screen, or a part of one, that can't be drawn. */
export function FailedPart({ text, onRetry, onBack }: Props) {
  // Runs once, after the first drawing. Without it a sign-in under way would stay covered until
  // `arrival` gives up after 15 seconds.
  useEffect(arrive, []);
  return (
    <View style={styles.screen}>
      <Text role="heading" style={styles.title}>
        Something went wrong
      </Text>
      <FilledText style={styles.text}>{text}</FilledText>
      <Pressable role="button" style={styles.button} onPress={onRetry}>
        <Text style={styles.label}>Try again</Text>
      </Pressable>
      {onBack && (
        <Pressable role="button" style={styles.back} onPress={onBack}>
          <Text style={styles.label}>Back</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: '#010E16',
  },
  title: { color: '#FFFFFF', fontSize: 20, fontWeight: '700', textAlign: 'center' },
  text: { marginTop: 8, color: '#96A0AB', fontSize: 15, textAlign: 'center' },
  button: {
    marginTop: 24,
    paddingHorizontal: 28,
    paddingVertical: 14,
    borderRadius: 28,
    backgroundColor: '#0093E3',
  },
  back: { marginTop: 8, paddingHorizontal: 28, paddingVertical: 14 },
  label: { color: '#FFFFFF', fontSize: 16, fontWeight: '700' },
});
