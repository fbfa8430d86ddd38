/*
 * Loads the latest daily session and plays it from a bare screen with one button. The audio engine
 * is shared and holds the position, so the screen polls it instead of keeping time itself. Until a
 * lesson arrives the heading shows the state of the load.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { getLatestPublishedDailyLessons } from '@/api/lessons';
import { getBulkUrls } from '@/api/signedUrls';
import { audioEngine } from '@/device/audio';
import { useLoad } from '@/hooks/useLoad';

/** Today's session, playing, until the home feed is here. */
export default function EarlyHome() {
  const today = useLoad('today', () => getLatestPublishedDailyLessons.orError(1));
  const [seconds, setSeconds] = useState(0);
  const lesson = today.data?.[0];

  useEffect(() => {
    // Rounded down, so 61.9 shows as 61. Two polls a second often give the same number, and React
    // then skips the update.
    const timer = setInterval(() => setSeconds(Math.floor(audioEngine.getProgress().position)), 500);
    return () => clearInterval(timer);
  }, []);

  async function play() {
    if (!lesson) return;
    // The address is fetched on each press, before the engine is touched: without one, whatever
    // the engine holds stays as it is.
    const urls = await getBulkUrls([lesson]);
    const url = urls?.[lesson.id]?.audioUrl;
    if (!url) return;
    // The order matters: the engine is set up, then given the track, then started, each step
    // waiting for the one before.
    await audioEngine.setUp();
    await audioEngine.load({
      id: lesson.id,
      url,
      title: lesson.title,
      artist: 'Kelo',
      artwork: lesson.imageUrl ?? '',
    });
    await audioEngine.play();
  }

  return (
    <View style={styles.screen}>
      <Text role="heading" style={styles.text}>
        {lesson?.title ?? today.state}
      </Text>
      <Pressable role="button" style={styles.button} onPress={play}>
        <Text style={styles.text}>Play</Text>
      </Pressable>
      <Text style={styles.text}>{`${seconds} s`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', gap: 12, padding: 24, backgroundColor: '#00111D' },
  text: { color: '#FFFFFF', fontSize: 17 },
  button: { padding: 16, borderRadius: 28, backgroundColor: '#12354A' },
});
