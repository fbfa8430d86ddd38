/*
 * Lays out a question page: texts from remote config, the answers passed as children, and a button
 * that hands the same `item` back through `onTapContinue`. The page doesn't know the answers
 * themselves; the parent keeps them and reports through `isAnswered` whether the button may work.
 * Title, description and answers scroll together, while `foot` and the button stay in place.
 */
import { type ComponentType, type PropsWithChildren, type ReactNode, use, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { BoldedText } from '@/onboarding/kit/BoldedText';
import { COLORS } from '@/theme/colors';
import { BUTTON_SIZES } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';
import { OnboardingStepComponents } from './OnboardingStepComponents';
import { OnboardingStepFooter } from './OnboardingStepFooter';
import { HEADER_HEIGHT } from './OnboardingStepsNavigationHeader';
import type { StepProps } from './StepProps';

/**
 * These four are defined outside the page so that their identity holds between renders; components
 * created inside it would be mounted anew on each render.
 */
const Title = ({ children }: PropsWithChildren) => <Text style={styles.title}>{children}</Text>;
const TitleBold = ({ children }: PropsWithChildren) => <Text style={styles.titleBold}>{children}</Text>;
const Description = ({ children }: PropsWithChildren) => <Text style={styles.description}>{children}</Text>;
const DescriptionBold = ({ children }: PropsWithChildren) => (
  <Text style={styles.descriptionBold}>{children}</Text>
);

type Props = PropsWithChildren<
  StepProps & {
    /**
     * While false, the button is disabled.
     */
    isAnswered: boolean;
    /**
     * Space between title and description.
     */
    gap?: number;
    /** Draws the page's texts. `RemoteConfigText` fills in what the member said of themselves. */
    TextComponent?: ComponentType<React.ComponentProps<typeof BoldedText>>;
    /** Stands above the button, while the rest scrolls. */
    foot?: ReactNode;
  }
>;

/** A question, its answers, and the way on once there is one. */
export function QuestionPage({
  item,
  onTapContinue,
  isBusy,
  isAnswered,
  gap = 8,
  TextComponent = BoldedText,
  foot,
  children,
}: Props) {
  const { getValue } = use(RemoteConfigContext);
  // Read once, when the page mounts. Config values that arrive later, or another `item` given to
  // the same mounted page, don't change the texts on display.
  const [texts] = useState(() => {
    // A type `a-b` reads `a_b_title`, `a_b_description` and `a_b_button`. A string pattern
    // replaces the first hyphen and no further ones.
    const key = item.type.replace('-', '_');
    return {
      title: getValue(`${key}_title`),
      description: getValue(`${key}_description`),
      button: getValue(`${key}_button`),
    };
  });
  return (
    <OnboardingStepComponents.Container>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.list}>
        <View style={[styles.header, { gap }]}>
          <TextComponent text={texts.title} NormalTextComponent={Title} BoldTextComponent={TitleBold} />
          <TextComponent
            text={texts.description}
            NormalTextComponent={Description}
            BoldTextComponent={DescriptionBold}
          />
        </View>
        {children}
      </ScrollView>
      {foot}
      <OnboardingStepFooter
        buttonTitle={texts.button}
        isDisabled={!isAnswered}
        isLoading={isBusy}
        onPress={() => onTapContinue(item)}
      />
    </OnboardingStepComponents.Container>
  );
}

const { font } = AppStylesCSS;

/**
 * The navigation header is positioned absolutely over the pages, so the list has to leave
 * `HEADER_HEIGHT` free itself.
 */
const styles = StyleSheet.create({
  // The last row passes behind the button's upper half.
  list: { flex: 1, marginTop: HEADER_HEIGHT, marginBottom: -BUTTON_SIZES.big / 2 },
  header: { margin: 24 },
  title: { ...font.h2Alternative, color: COLORS.white },
  titleBold: { ...font.h2Alternative, color: COLORS.pink },
  description: { ...font.paragraphAlternative, color: COLORS.greys.light },
  descriptionBold: { ...font.paragraphAlternative, color: COLORS.pink },
});
