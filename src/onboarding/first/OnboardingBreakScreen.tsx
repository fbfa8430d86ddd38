/*
 * Renders the page types that show only texts and a picture, by turning the type into a prefix for
 * remote config keys. The four values are read once, on the first render, so they stay the same
 * while the page is mounted. The button hands the item to onTapContinue.
 */
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { SCREEN_WIDTH } from '@/theme/layout';
import { OnboardingStepComponents } from './OnboardingStepComponents';
import { OnboardingStepFooter } from './OnboardingStepFooter';
import type { StepProps } from './StepProps';
import { TextBlock } from './TextBlock';

const ONBOARDING_WIDTH_OF_IMAGE_ELEMENTS = 384;
/**
 * The 384 of the picture plus the content's padding of 24 on either side: from this width on, the
 * fixed size fits.
 */
const ONBOARDING_SCREEN_WIDTH_LIMIT_OF_IMAGE_ELEMENTS = 432;

/** A page that only tells something. */
export function OnboardingBreakScreen({ item, onTapContinue }: StepProps) {
  const { getValue } = use(RemoteConfigContext);
  const [texts] = useState(() => {
    // Replaces the first hyphen only, which is enough for pre-pillar: its heading is read from
    // pre_pillar_heading.
    const key = item.type.replace('-', '_');
    return {
      heading: getValue(`${key}_heading`),
      title: getValue(`${key}_title`),
      image: getValue(`${key}_image`),
      button: getValue(`${key}_button`),
    };
  });
  return (
    <OnboardingStepComponents.Container>
      <View style={styles.content}>
        <TextBlock heading={texts.heading} title={texts.title} />
        <CustomImage url={texts.image} fit="contain" style={styles.picture} />
      </View>
      <OnboardingStepFooter buttonTitle={texts.button} onPress={() => onTapContinue(item)} />
    </OnboardingStepComponents.Container>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: 24 },
  picture: {
    flex: 1,
    marginTop: 16,
    marginBottom: 52,
    ...(SCREEN_WIDTH >= ONBOARDING_SCREEN_WIDTH_LIMIT_OF_IMAGE_ELEMENTS && {
      width: ONBOARDING_WIDTH_OF_IMAGE_ELEMENTS,
      alignSelf: 'center',
    }),
  },
});
