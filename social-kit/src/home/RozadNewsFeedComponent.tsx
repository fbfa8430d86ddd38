/*
 * Draws the global feed in a view that fills the room it is given, and hands on the page id.
 * Nothing is drawn, and the feed isn't mounted, when the configuration excludes this component.
 */
import { StyleSheet, View } from 'react-native';

import { ComponentID } from '../configuration/ids';
import { useRozadComponent } from '../configuration/useRozadElement';
import { RozadGlobalFeedComponent } from './RozadGlobalFeedComponent';

export function RozadNewsFeedComponent({ pageId }: { pageId?: string }) {
  const ids = { pageId, componentId: ComponentID.newsfeed_component };
  const { isExcluded, accessibilityId } = useRozadComponent(ids);
  if (isExcluded) return null;
  return (
    <View testID={accessibilityId} style={styles.feed}>
      <RozadGlobalFeedComponent pageId={pageId} />
    </View>
  );
}

const styles = StyleSheet.create({ feed: { flex: 1 } });
