import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { COLORS } from '@/theme/colors';
import { BackIcon } from '@/theme/icons/LineIcons';
import { HIT_SLOP } from '@/theme/layout';
import { font } from '@/theme/text';
import { OnboardingKit as Kit } from './OnboardingKit';
import { ProgressBar } from './ProgressBar';

type Props = PropsWithChildren<{
  /** The step's number as the member sees it. The routes are numbered differently. */
  number: number;
  total: number;
  /** A page between two questions keeps the bar of the one before. */
  isBetween?: boolean;
  /** What the way back does, instead of opening the screen before. */
  onBack?: () => void;
  background?: ReactNode;
  /** Lies over everything else. */
  over?: ReactNode;
}>;

/** Around every numbered step: the way back, how far one has come, and the step beneath it. */
export function StepFrame({ number, total, isBetween, onBack, background, over, children }: Props) {
  const navigation = useNavigation();
  return (
    <Kit.Container>
      {background && <Kit.BackgroundImage>{background}</Kit.BackgroundImage>}
      <Kit.SafeArea>
        <View style={styles.header}>
          {!isBetween && <Text style={styles.count}>{`Step ${number} of ${total}`}</Text>}
          {(onBack || navigation.canGoBack()) && (
            <Pressable
              role="button"
              aria-label="Back"
              hitSlop={HIT_SLOP.default}
              onPress={onBack ?? navigation.goBack}
              style={({ pressed }) => [styles.back, pressed && styles.pressed]}
            >
              <BackIcon size={24} color={COLORS.white} />
            </Pressable>
          )}
        </View>
        <ProgressBar currentStep={number} totalSteps={total} />
        {children}
      </Kit.SafeArea>
      {over}
    </Kit.Container>
  );
}

const styles = StyleSheet.create({
  header: { height: 52, justifyContent: 'center' },
  count: { ...font.paragraphMedium, textAlign: 'center', color: COLORS.white },
  back: {
    position: 'absolute',
    left: 8,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.6 },
});
