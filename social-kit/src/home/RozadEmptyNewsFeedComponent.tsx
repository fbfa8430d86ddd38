/*
 * Shows a member without communities a picture, a title, a description and buttons for finding or
 * creating one. Each text comes from the configuration, and a piece without text is not drawn. The
 * configuration can leave out single pieces or the component as a whole. What the explore button
 * does is up to the parent.
 */
import { Pressable, Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { useConfig } from '../configuration/ConfigProvider';
import { ComponentID, ElementID, PageID } from '../configuration/ids';
import { useRozadComponent } from '../configuration/useRozadElement';
import { useUiKitConfig } from '../configuration/useUiKitConfig';
import { KitIcon } from '../elements/KitIcon';
import { CreateCommunityButton } from '../explore/CreateCommunityButton';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/**
 * The paths of the single pieces are built from this fixed page and not from the `pageId` prop.
 * The same exclusions therefore hold wherever the component is used, such as inside the list of
 * the member's communities.
 */
const page = PageID.social_home_page;
const component = ComponentID.empty_newsfeed;

/** What a piece says, or nothing where the configuration leaves it out. */
function usePieceText(element: string) {
  // Entries are compared as whole strings of the form page/component/element, so a shorter path
  // such as page/component does not match here.
  const isExcluded = useConfig().excludes.includes(`${page}/${component}/${element}`);
  // Runs for an excluded piece too, because hooks must be called in the same order on each render.
  // The exclusion is applied only afterwards.
  const [text] = useUiKitConfig({ page, component, element, keys: ['text'] });
  return isExcluded ? undefined : text;
}

/**
 * `pageId` serves only the lookup for the component as a whole.
 */
type Props = { pageId?: string; onPressExploreCommunity?: () => void };

/** For a member without communities: where to find some. */
export function RozadEmptyNewsFeedComponent({ pageId, onPressExploreCommunity }: Props) {
  const styles = useStyles();
  const { isExcluded, accessibilityId } = useRozadComponent({ pageId, componentId: component });
  // Read here for the illustration alone, which has no text and so cannot go through
  // `usePieceText`.
  const { excludes } = useConfig();
  const title = usePieceText(ElementID.title);
  const description = usePieceText(ElementID.description);
  const explore = usePieceText(ElementID.explore_communities_button);
  // Has to stay below all the hooks: an earlier return would change their number when the
  // configuration changes.
  if (isExcluded) return null;
  return (
    <View testID={accessibilityId} style={styles.page}>
      {!excludes.includes(`${page}/${component}/${ElementID.illustration}`) && (
        <KitIcon name="emptyFeedIcon" />
      )}
      {!!title && (
        <BalancedText role="heading" aria-level={2} style={styles.title}>
          {title}
        </BalancedText>
      )}
      {!!description && <BalancedText style={styles.description}>{description}</BalancedText>}
      {!!explore && (
        <Pressable
          role="button"
          onPress={onPressExploreCommunity}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text style={styles.buttonText}>{explore}</Text>
        </Pressable>
      )}
      <CreateCommunityButton />
    </View>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.background },
  title: {
    marginVertical: 5,
    fontFamily: FONTS.semibold,
    fontSize: 17,
    textAlign: 'center',
    color: colors.quiet,
  },
  description: { fontFamily: FONTS.regular, fontSize: 13, textAlign: 'center', color: colors.quiet },
  button: {
    width: '60%',
    maxWidth: 320,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 17,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: colors.primary,
  },
  pressed: { opacity: 0.8 },
  buttonText: { fontFamily: FONTS.regular, fontSize: 15, color: '#ffffff' },
}));
