/*
 * Renders a text with the test id that the configuration gives it, or nothing when the
 * configuration excludes it.
 */
import { Text, type TextProps } from 'react-native';

import { useRozadElement } from '../configuration/useRozadElement';

type Props = TextProps & { pageID?: string; componentID?: string; elementID?: string; text: string };

/** A text that a configuration may leave out. */
export function TextElement({ pageID, componentID, elementID, text, ...rest }: Props) {
  const ids = { pageId: pageID, componentId: componentID, elementId: elementID };
  const { accessibilityId, isExcluded } = useRozadElement(ids);
  // The caller's props come after testID, so a testID among them replaces the configured one.
  return isExcluded ? null : (
    <Text testID={accessibilityId} {...rest}>
      {text}
    </Text>
  );
}
