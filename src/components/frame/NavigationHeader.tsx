import { StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { leftButton, pressOf, rightButton, type HeaderProps } from './headerSlots';
import { NavigationButton } from './NavigationButton';
import { COLORS } from '@/theme/colors';
import { NAV_BUTTON_FULL_WIDTH, STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { font } from '@/theme/text';

/** A bar with a centred title; without a title, buttons that float over the screen. */
export function NavigationHeader(header: HeaderProps) {
  const { title, TitleIcon, navBackgroundColor = COLORS.blues.darker, CustomIcon } = header;
  const navigation = useNavigation();
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  const buttonFor = (type = leftButton(header)) =>
    type && <NavigationButton type={type} CustomIcon={CustomIcon} onPress={pressOf(type, header, goBack)} />;
  const left = buttonFor();
  const rightType = rightButton(header);
  const right = rightType && buttonFor(rightType);

  if (!title)
    return (
      <>
        {left && <View style={[styles.floating, styles.atLeft]}>{left}</View>}
        {right && <View style={[styles.floating, styles.atRight]}>{right}</View>}
      </>
    );
  return (
    <View style={[styles.bar, { backgroundColor: navBackgroundColor }]}>
      {left ?? <View style={styles.emptySlot} />}
      <View style={styles.titleArea}>
        {TitleIcon && <TitleIcon />}
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </View>
      {right ?? <View style={styles.emptySlot} />}
    </View>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', top: STATUS_BAR_HEIGHT, zIndex: 2 },
  atLeft: { left: 0 },
  atRight: { right: 0 },
  bar: {
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    height: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE,
    paddingTop: STATUS_BAR_HEIGHT,
  },
  emptySlot: { width: NAV_BUTTON_FULL_WIDTH },
  titleArea: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  title: { ...font.h3, flexShrink: 1, textAlign: 'center', color: COLORS.white },
});
