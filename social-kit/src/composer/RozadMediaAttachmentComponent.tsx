/*
 * Draws one pressable icon for each place media can come from, spread evenly over a single row. A
 * source's `press` picks the handler out of the remaining props, so a new source also needs a
 * handler of that name in `AttachmentBarProps`. No label is drawn here, so it's given to screen
 * readers as `aria-label` instead.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { ComponentID, PageID } from '../configuration/ids';
import { useRozadComponent } from '../configuration/useRozadElement';
import { KitIcon } from '../elements/KitIcon';
import { AttachmentPanel } from './AttachmentPanel';
import { mediaSources, type AttachmentBarProps } from './mediaSources';

/** A row of icons, for while there is little room. */
export function RozadMediaAttachmentComponent({ chosenMediaType, ...handlers }: AttachmentBarProps) {
  const { isExcluded, accessibilityId, themeStyles } = useRozadComponent({
    pageId: PageID.post_composer_page,
    componentId: ComponentID.media_attachment,
  });
  if (isExcluded) return null;
  return (
    <AttachmentPanel testID={accessibilityId} height={100}>
      <View style={styles.row}>
        {mediaSources(chosenMediaType).map(({ label, icon, press }) => (
          <Pressable
            key={label}
            role="button"
            aria-label={label}
            onPress={handlers[press]}
            style={({ pressed }) => [styles.button, pressed && styles.pressed]}
          >
            <KitIcon name={icon} color={themeStyles.colors.base} width={24} height={24} />
          </Pressable>
        ))}
      </View>
    </AttachmentPanel>
  );
}

/**
 * Nothing here depends on the theme, so the styles are made once when the module loads; the icon
 * gets its themed colour while rendering.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: { width: 64, height: 48, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
