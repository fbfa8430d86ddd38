/*
 * Draws the places media can come from as a column of rows, each an icon beside its name. The
 * `press` of a source is the name of a prop, so pressing a row calls the handler the caller passed
 * under that name. `chosenMediaType` is split from the other props first and narrows the rows:
 * with 'image' chosen, Camera and Photo are left and Video is gone.
 */
import { Pressable, Text } from 'react-native';

import { ComponentID, PageID } from '../configuration/ids';
import { useRozadComponent } from '../configuration/useRozadElement';
import { KitIcon } from '../elements/KitIcon';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { AttachmentPanel } from './AttachmentPanel';
import { mediaSources, type AttachmentBarProps } from './mediaSources';

/** The same sources as a list with names. */
export function RozadDetailedMediaAttachmentComponent({ chosenMediaType, ...handlers }: AttachmentBarProps) {
  const { isExcluded, accessibilityId, themeStyles } = useRozadComponent({
    pageId: PageID.post_composer_page,
    componentId: ComponentID.detailed_media_attachment,
  });
  const styles = useStyles(themeStyles.colors);
  // Comes after both hooks, because React needs them to run in the same order even when exclusion
  // changes between renders.
  if (isExcluded) return null;
  return (
    <AttachmentPanel testID={accessibilityId} height={200}>
      {mediaSources(chosenMediaType).map(({ label, icon, press }) => (
        <Pressable
          key={label}
          role="button"
          onPress={handlers[press]}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <KitIcon name={icon} color={themeStyles.colors.base} width={24} height={24} />
          <Text style={styles.label}>{label}</Text>
        </Pressable>
      ))}
    </AttachmentPanel>
  );
}

const useStyles = themed((colors) => ({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  pressed: { opacity: 0.5 },
  label: { fontFamily: FONTS.bold, fontSize: 15, color: colors.base },
}));
