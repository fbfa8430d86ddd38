import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { OnboardingChoice } from '@/api/surveys/types';
import { CustomImage } from '@/components/CustomImage';
import { ShimmeringImage } from '@/onboarding/kit/ShimmeringImage';

type Props = {
  choice: OnboardingChoice;
  isChosen: boolean;
  fit?: 'contain';
  style: StyleProp<ViewStyle>;
};

/** A choice's picture. When it is chosen, the picture that shows this takes its place once that is loaded. */
export function ChoicePicture({ choice: { image, selectedImage }, isChosen, fit, style }: Props) {
  const [isLoaded, setLoaded] = useState(false);
  // An icon is too small to shimmer.
  const Image = fit ? CustomImage : ShimmeringImage;
  return (
    <View style={style}>
      <Image url={image} fit={fit} style={[styles.fill, isChosen && isLoaded && styles.covered]} />
      {isChosen && (
        <CustomImage url={selectedImage} fit={fit} onLoad={() => setLoaded(true)} style={styles.fill} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  covered: { opacity: 0 },
});
