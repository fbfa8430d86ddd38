import { Component, type PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { renewPage } from '@/device/keptPage';
import { reportCrash } from '@/services/crashReports';
import { COLORS } from '@/theme/colors';
import { log } from '@/utils/log';

/** `area` names the part of the interface in crash reports. */
type Props = PropsWithChildren<{ area: string; onError?: () => void }>;

/** Keeps a failure to the part that it happened in, and offers to build that part anew. */
export class AppErrorBoundary extends Component<Props, { failed: boolean; error?: unknown }> {
  state = { failed: false, error: undefined };

  static getDerivedStateFromError = (error: unknown) => ({ failed: true, error });

  componentDidCatch(error: unknown) {
    log('[APP]', `The part "${this.props.area}" failed`, error);
    void reportCrash(error, this.props.area);
    this.props.onError?.();
  }

  tryAgain = () => {
    if (!renewPage(this.state.error)) this.setState({ failed: false });
  };

  render() {
    if (!this.state.failed) return this.props.children;
    return (
      <View style={styles.screen}>
        <Text role="heading" style={styles.title}>
          Something went wrong
        </Text>
        <Text style={styles.text}>This part of the app hit a problem. Try again.</Text>
        <Pressable role="button" style={styles.button} onPress={this.tryAgain}>
          <Text style={styles.label}>Try again</Text>
        </Pressable>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: COLORS.blues.veryDark,
  },
  title: { color: COLORS.white, fontSize: 20, fontWeight: '700', textAlign: 'center' },
  text: { marginTop: 8, color: COLORS.greys.medium, fontSize: 15, textAlign: 'center' },
  button: {
    marginTop: 24,
    paddingHorizontal: 28,
    paddingVertical: 14,
    borderRadius: 28,
    backgroundColor: COLORS.blues.primary,
  },
  label: { color: COLORS.white, fontSize: 16, fontWeight: '700' },
});
