import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { isOutsideAddress } from '@/device/links/allowed';
import type { WebPageComponent, WebPageProps } from '@/device/webPage/types';

export function WebPage({ url, title }: WebPageProps) {
  if (!isOutsideAddress(url)) return null;
  return <WebView source={{ uri: url }} aria-label={title} style={styles.page} startInLoadingState />;
}

WebPage satisfies WebPageComponent;

const styles = StyleSheet.create({ page: { flex: 1 } });
