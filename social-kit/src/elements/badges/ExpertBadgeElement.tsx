/*
 * Shows a pill for an expert and nothing for others. A brand user gets none either, even when they
 * are an expert.
 */
import { StyleSheet, type TextProps } from 'react-native';

import { ElementID } from '../../configuration/ids';
import { useRozadElement } from '../../configuration/useRozadElement';
import { useIsBrandUser } from '../../data/brandUsers';
import { useIsExpertUser } from '../../data/experts';
import { useKitTheme } from '../../theme/ThemeProvider';
import { Pill } from './Pill';
import { VerifiedIcon } from './VerifiedIcon';

type Props = TextProps & {
  pageID?: string;
  componentID?: string;
  userId?: string;
  userRoles?: readonly string[];
  displayName?: string;
};

/** Shows only for experts, and says of what. */
export function ExpertBadgeElement({ pageID, componentID, ...props }: Props) {
  const { userId, userRoles, displayName, style, ...text } = props;
  const ids = { pageId: pageID, componentId: componentID, elementId: ElementID.expert_badge };
  const { accessibilityId, config, isExcluded, themeStyles } = useRozadElement(ids);
  // Renamed because displayName already holds the user's own name from the props; this one is the
  // word for the pill.
  const { isExpert, displayName: role } = useIsExpertUser({ userId });
  const { isBrand } = useIsBrandUser({ userId, userRoles, displayName });
  const { primary } = useKitTheme();
  if (isExcluded || !isExpert || isBrand) return null;
  // The label is the expert's role, else the configured text, else a fixed word. An empty string
  // also falls through to the next choice, which it would not do with ??.
  return (
    <Pill
      testID={accessibilityId}
      colors={themeStyles.colors}
      icon={<VerifiedIcon width={8} height={9} color={primary} />}
      label={role || config?.text || 'Expert'}
      style={[styles.words, style]}
      {...text}
    />
  );
}

/**
 * Changes the look and not the string: "pastry chef" is shown as "Pastry Chef".
 */
const styles = StyleSheet.create({ words: { textTransform: 'capitalize' } });
