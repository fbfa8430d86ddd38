/*
 * Draws a placeholder page: a title in the middle and, when there is a screen to return to, a Back
 * button below it.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

export function ComingSoonScreen({ title }: { title: string }) {
  // `canGoBack` is asked while drawing, so a screen opened as the very first route offers no
  // button that would lead nowhere.
  const navigation = useNavigation();
  return (
    <View style={styles.screen}>
      <Text role="heading" style={styles.text}>{`${title} — coming soon`}</Text>
      {navigation.canGoBack() && (
        <Pressable role="button" onPress={navigation.goBack} style={styles.button}>
          <Text style={styles.text}>Back</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, backgroundColor: '#00111D' },
  text: { color: '#FFFFFF', fontSize: 17 },
  button: { paddingHorizontal: 24, paddingVertical: 12, borderRadius: 24, backgroundColor: '#12354A' },
});
