/*
 * Draws the brand's badge as an image with a spoken label. It appears when the configuration
 * allows it, the user counts as a brand user and a user id is given; otherwise nothing is
 * rendered.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { ElementID } from '../../configuration/ids';
import { useRozadElement } from '../../configuration/useRozadElement';
import { useIsBrandUser } from '../../data/brandUsers';
import { BrandBadgeIcon } from './BrandBadgeIcon';

type Props = ViewProps & {
  pageID?: string;
  componentID?: string;
  userId?: string;
  userRoles?: readonly string[];
  displayName?: string;
  size?: number;
};

/** Stands right after the name of an account that speaks for the brand. */
export function BrandBadgeElement({ pageID, componentID, size = 16, ...props }: Props) {
  const { userId, userRoles, displayName, style, ...view } = props;
  const ids = { pageId: pageID, componentId: componentID, elementId: ElementID.brand_badge };
  const { accessibilityId, isExcluded } = useRozadElement(ids);
  const { isBrand } = useIsBrandUser({ userId, userRoles, displayName });
  // This return stands below the hooks, because React needs them to run in the same order on each
  // render.
  if (isExcluded || !isBrand || !userId) return null;
  // The remaining view props come last, so a caller's testID or label replaces the one set here.
  // The style was taken out before and is merged instead.
  return (
    <View
      accessible
      role="img"
      aria-label="Brand verified badge"
      testID={accessibilityId}
      style={[styles.badge, style]}
      {...view}
    >
      <BrandBadgeIcon width={size} height={size} />
    </View>
  );
}

const styles = StyleSheet.create({ badge: { marginLeft: 4 } });
