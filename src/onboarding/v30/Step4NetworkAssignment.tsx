/*
 * Shows the member's networks as a list of circles and marks the onboarding as completed on the
 * way out. The networks are loaded once the profile has an id; until they arrive the list is
 * empty, and if there are none the remote configuration supplies circles instead. Both sources are
 * brought into the same NetworkCircle shape, so the list and the count in the text don't care
 * where they came from. Continue reports, saves and then opens the last screen, if this one is
 * still current.
 */
import { use, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { getNetworks, type Network } from '@/api/networks';
import { CustomImage } from '@/components/CustomImage';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { stay } from '@/navigation/whereabouts';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { DEFAULT_FAMOUS_PEOPLE } from '@/providers/OnboardingProvider/defines';
import { COLORS } from '@/theme/colors';
import { PeopleIcon } from '@/theme/icons/LineIcons';
import { font } from '@/theme/text';
import { publicFile } from './expertVideos';
import { remoteJson } from './remoteJson';
import { SegmentedBar } from './SegmentedBar';

/**
 * Every field is a text, and an empty one means "leave this out". Circles made from loaded
 * networks have just an id and a title.
 */
export type NetworkCircle = { id: string; title: string; subtitle: string; members: string; icon: string };

const step = { route: 'NewOnboardingStep4', screenName: 'network_preview', tag: '[STEP4]' } as const;
/**
 * Worked out once at load, since the list is a constant; slice copes with fewer than three
 * entries.
 */
const founders = DEFAULT_FAMOUS_PEOPLE.responses.slice(0, 3);

/** The communities that the member belongs to from now on. */
export default function Step4NetworkAssignment({ navigation }: OnboardingScreenProps<'NewOnboardingStep4'>) {
  const { currentProfile } = use(ProfileContext);
  const { getValue } = use(RemoteConfigContext);
  const { goOn, save, report } = useOnboardingStep(step);
  const memberId = currentProfile?.id;
  // Undefined means that no answer has come yet, an empty list that the member has no networks.
  // The choice of circles below relies on this difference.
  const [networks, setNetworks] = useState<readonly Network[]>();
  // Depends on the id and not on the profile object, so an update of other profile fields doesn't
  // load the networks again.
  useEffect(() => {
    if (memberId) void getNetworks().then(setNetworks);
  }, [memberId]);

  // A function, so the configuration is read only in the case that needs it. The check turns down
  // a missing or empty list.
  const configured = () =>
    remoteJson<NetworkCircle[]>(getValue, 'new_onboarding_network_circles', (list) => !!list?.length);
  // With a profile but no answer yet, the list is empty, so configured circles don't flash up and
  // get replaced. Two loaded networks give two circles. An empty answer, or no profile at all,
  // leads to the configured ones.
  const circles =
    !networks && currentProfile
      ? []
      : networks?.length
        ? networks.map(({ networkId, name }): NetworkCircle => ({
            id: networkId,
            title: name,
            subtitle: '',
            members: '',
            icon: '',
          }))
        : configured();

  const onContinue = () =>
    goOn(async () => {
      // Reported before the save, so the step counts as completed even if the save fails. The
      // number is the one on screen at the press: "0 circles" if the networks are still loading.
      report({
        completed: true,
        question: 'Network preview',
        selectedValue: `${circles.length} circles`,
      });
      // Taken before the wait and asked after it. If the member has left in the meantime, the save
      // still counts but the navigation is skipped.
      const isHere = stay();
      // The flag is stored as the text 'true', not as a boolean. A failed save is swallowed on
      // purpose here, so it doesn't keep the member from the last screen.
      await save('onboardingCompleted', 'true').catch(() => undefined);
      if (isHere()) navigation.navigate('NewOnboardingStep5');
    });

  // While there are no circles the count is left blank instead of showing 0. The index is part of
  // each row's key, so two configured circles with the same id don't clash.
  return (
    <Kit.Container>
      <Kit.SafeArea>
        <Kit.ContentWrapper>
          <SegmentedBar step={4} />
          <View style={styles.column}>
            <Text role="heading" aria-level={1} style={styles.title}>
              {'Welcome to the\n'}
              <Text style={styles.accent}>KELO NETWORK</Text>
            </Text>
            <Text style={styles.added}>
              {`${currentProfile?.firstName ?? ''}, you've been added to\n${circles.length || ''} private peer circles!`}
            </Text>
            <ScrollView
              showsVerticalScrollIndicator={false}
              style={styles.circles}
              contentContainerStyle={styles.circleList}
            >
              {circles.map((circle, index) => (
                <Circle key={`${circle.id}-${index}`} {...circle} />
              ))}
            </ScrollView>
            <Text style={styles.proof}>
              join <Text style={styles.strong}>5.2k founders</Text> worth over{' '}
              <Text style={styles.strong}>$2.5B</Text>
            </Text>
            <View aria-hidden style={styles.founders}>
              {founders.map(({ value, image }) => (
                <CustomImage key={value} url={image} style={styles.founder} />
              ))}
              <View style={[styles.founder, styles.more]}>
                <Text style={styles.moreText}>+1,...</Text>
              </View>
            </View>
          </View>
          <ContinueFoot onPress={onContinue} />
        </Kit.ContentWrapper>
      </Kit.SafeArea>
    </Kit.Container>
  );
}

/**
 * An empty icon falls back to the people symbol. The !! matters: React Native doesn't allow a bare
 * string inside a View, and an empty subtitle or members text would otherwise be rendered as one.
 */
const Circle = ({ title, subtitle, members, icon }: NetworkCircle) => (
  <View style={styles.circle}>
    <View style={styles.icon}>
      {icon ? (
        <CustomImage url={publicFile(icon)} style={StyleSheet.absoluteFill} />
      ) : (
        <PeopleIcon size={20} color={COLORS.blues.primary2} />
      )}
    </View>
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.circleTitle}>
        {title}
      </Text>
      {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
    {!!members && (
      <View style={styles.members}>
        <PeopleIcon size={14} color={COLORS.greys.light} />
        <Text style={styles.memberText}>{members}</Text>
      </View>
    )}
  </View>
);

/**
 * The list is as high as its rows up to 320 and scrolls beyond that: four rows of 66 with gaps of
 * 10 take 294, five would take 370. The negative margins make neighbouring founder portraits
 * overlap by 10.
 */
const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'center', gap: 18, paddingTop: 18 },
  title: { ...font.h1Bold, fontSize: 30, lineHeight: 38, textAlign: 'center', color: COLORS.white },
  accent: { color: COLORS.blues.primary2 },
  added: { ...font.h4, lineHeight: 23, textAlign: 'center', color: COLORS.greys.light },
  circles: { flexGrow: 0, maxHeight: 320 },
  circleList: { gap: 10 },
  circle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 66,
    padding: 10,
    paddingRight: 18,
    borderWidth: 1,
    borderRadius: 33,
    borderColor: COLORS.blues.primary2,
    backgroundColor: COLORS.blues.darkOverlay,
  },
  icon: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: COLORS.blues.dark2,
  },
  words: { flex: 1, alignItems: 'flex-start', gap: 4 },
  circleTitle: { ...font.paragraphBold, color: COLORS.white },
  subtitle: {
    ...font.small,
    paddingVertical: 1,
    paddingHorizontal: 8,
    borderRadius: 9,
    overflow: 'hidden',
    color: COLORS.white,
    backgroundColor: COLORS.blues.medium,
  },
  members: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  memberText: { ...font.smallBoldAlternative, color: COLORS.greys.light },
  proof: { ...font.paragraph, textAlign: 'center', color: COLORS.greys.dark },
  strong: { ...font.paragraphBold, color: COLORS.white },
  founders: { flexDirection: 'row', justifyContent: 'center' },
  founder: {
    width: 44,
    height: 44,
    marginHorizontal: -5,
    borderWidth: 2,
    borderRadius: 22,
    borderColor: COLORS.white,
    overflow: 'hidden',
  },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: COLORS.greys.dark,
    backgroundColor: COLORS.white,
  },
  moreText: { ...font.smallBoldAlternative, fontSize: 11, color: COLORS.greys.prettyDark },
});
