import { Pressable, Text, View } from 'react-native';

import { ElementID, PageID } from '../configuration/ids';
import { useRozadElement } from '../configuration/useRozadElement';
import { BackButton } from '../elements/BackButton';
import { ThreeDotsIcon } from '../elements/icons';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

const pageId = PageID.post_detail_page;

/** Without `onOpenMenu` there is nothing yet that it could be about. */
export function PostPageHeader({ onOpenMenu }: { onOpenMenu?: () => void }) {
  const styles = useStyles();
  const { base } = useKitTheme();
  const back = useRozadElement({ pageId, elementId: ElementID.back_button });
  const menu = useRozadElement({ pageId, elementId: ElementID.menu_button });
  return (
    <View style={styles.row}>
      <View testID={back.accessibilityId} style={styles.side}>
        {!back.isExcluded && <BackButton />}
      </View>
      <Text role="heading" aria-level={1} style={styles.title}>
        Post
      </Text>
      <View style={styles.side}>
        {!menu.isExcluded && onOpenMenu && (
          <Pressable
            role="button"
            aria-label="Post menu"
            testID={menu.accessibilityId}
            onPress={onOpenMenu}
            style={styles.menu}
          >
            <ThreeDotsIcon color={base} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  side: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontFamily: FONTS.semibold, fontSize: 17, textAlign: 'center', color: colors.base },
  menu: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
