/*
 * Shows a pill for a moderator of the given community and nothing for others. Being a brand user
 * outranks it, as it does for the expert's pill, and the configuration can leave it out.
 */
import type { TextProps } from 'react-native';

import { ElementID } from '../../configuration/ids';
import { useRozadElement } from '../../configuration/useRozadElement';
import { useIsBrandUser } from '../../data/brandUsers';
import { useIsCommunityModerator } from '../../data/moderators';
import { useKitTheme } from '../../theme/ThemeProvider';
import { Pill } from './Pill';
import { ShieldIcon } from './ShieldIcon';

type Props = TextProps & {
  pageID?: string;
  componentID?: string;
  userId?: string;
  communityId?: string;
  userRoles?: readonly string[];
  displayName?: string;
};

/** Shows only for somebody who moderates that community. */
export function ModeratorBadgeElement({ pageID, componentID, communityId, ...props }: Props) {
  const { userId, userRoles, displayName, ...text } = props;
  const ids = { pageId: pageID, componentId: componentID, elementId: ElementID.moderator_badge };
  const { accessibilityId, config, isExcluded, themeStyles } = useRozadElement(ids);
  // The answer belongs to the pair of user and community, so both ids are passed.
  const { isCommunityModerator } = useIsCommunityModerator({ userId, communityId });
  const { isBrand } = useIsBrandUser({ userId, userRoles, displayName });
  const { primary } = useKitTheme();
  if (isExcluded || !isCommunityModerator || isBrand) return null;
  // The label has no fallback word: without a configured text the pill holds the icon alone. A
  // caller's style is among the remaining props and reaches the text inside the pill.
  return (
    <Pill
      testID={accessibilityId}
      colors={themeStyles.colors}
      icon={<ShieldIcon width={12} height={9} color={primary} />}
      label={config?.text ?? ''}
      {...text}
    />
  );
}
