/*
 * Draws a category chip and a member count, each left out when its value is missing or empty. They
 * come without a view around them, so the parent's layout places them. Both get the page's and the
 * component's id, and each adds its own element id.
 */
import { ElementID } from '../configuration/ids';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { CategoryElement } from './CategoryElement';
import { TextElement } from './TextElement';

/**
 * `members` is finished text: "0" is shown, "" isn't.
 */
type Props = { categoryId?: string; members?: string; pageID?: string; componentID?: string };

/** Below the name of a community that was found: what it is about, and how many have joined. */
export function CommunityLines({ categoryId, members, ...ids }: Props) {
  const styles = useStyles();
  return (
    <>
      {!!categoryId && (
        <CategoryElement
          {...ids}
          elementID={ElementID.community_category_name}
          categoryId={categoryId}
          style={styles.chip}
        />
      )}
      {!!members && (
        <TextElement
          {...ids}
          elementID={ElementID.community_members_count}
          text={members}
          style={styles.count}
        />
      )}
    </>
  );
}

/**
 * The `1F` makes the chip's ground about 12% opaque (31 of 255). This needs `colors.primary` to be
 * a six-digit hex color.
 */
const useStyles = themed((colors) => ({
  chip: {
    alignSelf: 'flex-start',
    paddingVertical: 3,
    paddingHorizontal: 9,
    borderRadius: 12,
    overflow: 'hidden',
    fontFamily: FONTS.regular,
    fontSize: 12,
    color: colors.primary,
    backgroundColor: `${colors.primary}1F`,
  },
  count: { fontFamily: FONTS.regular, fontSize: 13, color: colors.quiet },
}));
