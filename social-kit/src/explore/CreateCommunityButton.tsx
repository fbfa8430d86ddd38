/*
 * Offers a link that starts the making of a community, unless the configuration excludes it.
 * `useRozadElement` answers for the ids below with that exclusion and the test id. The label is
 * the given `text`, or else is built from the configured term.
 */
import { Pressable, Text } from 'react-native';

import { ElementID, PageID } from '../configuration/ids';
import { useTerms } from '../configuration/terms';
import { useRozadElement } from '../configuration/useRozadElement';
import { useKitNavigation } from '../navigation/routes';
import { useBehaviour } from '../providers/BehaviourProvider';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/**
 * Kept outside the component, so the hook receives the same object at every render.
 */
const ids = {
  pageId: PageID.social_home_page,
  componentId: 'empty_newsfeed',
  elementId: ElementID.create_community_button,
};

/** Whoever finds no community for them makes one. */
export function CreateCommunityButton({ text }: { text?: string }) {
  const styles = useStyles();
  const { community } = useTerms();
  const navigation = useKitNavigation();
  // A handler given here replaces the navigation to `CreateCommunity`; the two never both run.
  const { onPressCreateCommunity } = useBehaviour().RozadEmptyNewsFeedComponent;
  const { isExcluded, accessibilityId } = useRozadElement(ids);
  // Stands after the hooks, because React needs the same ones to run at every render.
  if (isExcluded) return null;
  return (
    <Pressable
      role="link"
      testID={accessibilityId}
      onPress={onPressCreateCommunity ?? (() => navigation.navigate('CreateCommunity'))}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <Text style={styles.text}>{text ?? `Create ${community}`}</Text>
    </Pressable>
  );
}

const useStyles = themed((colors) => ({
  link: { minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  pressed: { opacity: 0.6 },
  text: { fontFamily: FONTS.regular, fontSize: 15, lineHeight: 20, color: colors.primary },
}));
