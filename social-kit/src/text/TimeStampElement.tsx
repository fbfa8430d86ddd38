/*
 * Shows how long ago something was created, unless the configuration excludes the element.
 */
import { Text, type TextProps } from 'react-native';

import { ElementID } from '../configuration/ids';
import { useRozadElement } from '../configuration/useRozadElement';
import { useTimeDifference } from './time';

type Props = TextProps & { pageID?: string; componentID?: string; createdAt: string };

export function TimeStampElement({ pageID, componentID, createdAt, ...text }: Props) {
  const ids = { pageId: pageID, componentId: componentID, elementId: ElementID.timestamp };
  const { accessibilityId, isExcluded } = useRozadElement(ids);
  // Worked out before the exclusion is looked at, since hooks have to run on each draw.
  const time = useTimeDifference(createdAt);
  // The caller's text props follow the testID and can replace it.
  return isExcluded ? null : (
    <Text testID={accessibilityId} {...text}>
      {time}
    </Text>
  );
}
