import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { AddedToMyListIcon, AddToMyListIcon } from '@/components/icons';
import { KeyTakeawaysSection } from '@/components/notes/KeyTakeawaysSection';
import { BlurView } from '@/device/blur/BlurView';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT, STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { usePlayerFavorite } from './usePlayerFavorite';

type Props = PropsWithChildren<{
  content: Lesson;
  contentGroup: ContentGroup;
  onBack: () => void;
  /** The player was opened from within something else, which goes on when the player is closed. */
  isDismissable?: boolean;
  /** Fills the screen behind everything. */
  backdrop?: ReactNode;
}>;

/** Both players: the lesson fills the screen, and its takeaways begin below it. */
export function PlayerFrame({
  content,
  contentGroup,
  onBack,
  isDismissable = false,
  backdrop,
  children,
}: Props) {
  const { height } = useWindowDimensions();
  const { isFavorite, toggle } = usePlayerFavorite(content, contentGroup);
  return (
    <ProjectScreenContainer
      hasSimpleBack={!isDismissable}
      hasBackAsDismiss={isDismissable}
      onBack={onBack}
      onCustom={toggle}
      CustomIcon={isFavorite ? AddedToMyListIcon : AddToMyListIcon}
      customLabel={isFavorite ? 'Remove from my list' : 'Add to my list'}
      backgroundColor={COLORS.blues.veryDark}
    >
      {backdrop}
      <ScrollView
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        style={styles.belowHeader}
      >
        <View style={{ height: height - STATUS_BAR_HEIGHT - TOP_NAV_BAR_SIZE - SHEET_SHOWN }}>
          {children}
        </View>
        <View style={styles.sheet}>
          <BlurView tint="dark" intensity={60} style={StyleSheet.absoluteFill} />
          <View style={styles.column}>
            <KeyTakeawaysSection content={content} collection={contentGroup} />
          </View>
        </View>
      </ScrollView>
    </ProjectScreenContainer>
  );
}

/** How much of the takeaways can be seen at first, so that the member knows that something follows below. */
const SHEET_SHOWN = 56;

const styles = StyleSheet.create({
  belowHeader: { marginTop: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE },
  sheet: {
    paddingBottom: (CHIN_HEIGHT ?? 0) + 32,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    overflow: 'hidden',
    backgroundColor: 'rgba(1, 14, 22, 0.72)',
  },
  column: { width: '100%', maxWidth: 528, alignSelf: 'center' },
});
