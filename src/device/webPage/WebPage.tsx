/*
 * Shows an outside web page in a native web view that fills its place, and draws nothing for an
 * address that `isOutsideAddress` turns down.
 */
import { StyleSheet } from 'react-native';
import { applicationId } from 'expo-application';
import { WebView } from 'react-native-webview';

import { isOutsideAddress } from '@/device/links/allowed';
import type { WebPageComponent, WebPageProps } from './types';

/** Video sites play their embedded videos only for a page that names itself. */
const headers = { Referer: `https://${applicationId}` };

export function WebPage({ url, title }: WebPageProps) {
  if (!isOutsideAddress(url)) return null;
  return (
    <WebView
      source={{ uri: url, headers }}
      aria-label={title}
      style={styles.page}
      startInLoadingState
      allowsInlineMediaPlayback
      allowsFullscreenVideo
    />
  );
}

// Checked by the compiler alone: the props must fit the type shared with the web's version.
WebPage satisfies WebPageComponent;

const styles = StyleSheet.create({ page: { flex: 1 } });
