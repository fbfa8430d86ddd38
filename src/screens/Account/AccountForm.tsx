/*
 * Lets members change their name and their answers about themselves. The state is held by
 * `useMemberDetails`: the fields and options read from it at each render and report changes back
 * to it. Names are saved when a field loses focus, options as soon as they are pressed. There is
 * no button that saves the whole form.
 */
import { use, type PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import {
  AGE_OPTIONS,
  EDUCATION_OPTIONS,
  FAMILIAR_WITH_KELO_OPTIONS,
  GENDER_OPTIONS,
  OCCUPATION_OPTIONS,
} from '@/api/profile/demographics';
import { ProjectRadioInput } from '@/components/form/ProjectRadioInput';
import { ProjectTextInput } from '@/components/form/ProjectTextInput';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ToastContext } from '@/contexts/ToastContext';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { useMemberDetails } from '@/hooks/useMemberDetails';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';
import { getProjectErrorForCode } from '@/utils/errors';

/**
 * Each key is used both to save the answer and to find its entry in `TRAITS`, so a new question
 * needs both. `as const` keeps the keys as literal types, from which `Question` is made.
 */
const QUESTIONS = [
  { key: 'familiarWithKelo', title: 'Are you familiar with Kelo?', options: FAMILIAR_WITH_KELO_OPTIONS },
  { key: 'education', title: 'What is your educational background?', options: EDUCATION_OPTIONS },
  { key: 'occupation', title: 'What do you do for a living?', options: OCCUPATION_OPTIONS },
  { key: 'ageGroup', title: 'How old are you?', options: AGE_OPTIONS, isSmall: true },
  { key: 'gender', title: 'Gender: how do you identify?', options: GENDER_OPTIONS },
] as const;
type Question = (typeof QUESTIONS)[number]['key'];

/**
 * The title is given twice: as the name of the group for screen readers, and as a visible heading.
 */
const Part = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View role="group" aria-label={title} style={styles.part}>
    <Text role="heading" aria-level={2} style={styles.title}>
      {title}
    </Text>
    <View style={styles.fields}>{children}</View>
  </View>
);

/** Each answer is saved by itself. */
export function AccountForm() {
  const { setUserProperty } = use(AnalyticsContext);
  const { showToast } = use(ToastContext);
  // The callback is the one place here that tells the member of a failure. `choose` stays silent.
  const details = useMemberDetails(() =>
    showToast(getProjectErrorForCode('genericTryAgain').getUserMessage()),
  );

  // Analytics hears of an answer only once `details.choose` has resolved to something truthy.
  // Otherwise the user property stays as it was.
  async function choose(key: Question, code: string) {
    if (await details.choose(key, code)) setUserProperty(TRAITS[key](code));
  }

  // Called as a plain function. As a component declared in here it would be a new type at each
  // render, and React would mount the input anew, losing the focus while typing.
  const nameField = (key: 'firstName' | 'lastName', placeholder: string, returnKeyType: 'next' | 'done') => (
    <View style={styles.name}>
      <ProjectTextInput
        placeholder={placeholder}
        value={details.textOf(key)}
        returnKeyType={returnKeyType}
        autoCapitalize="words"
        paddingLeft={16}
        backgroundColor={COLORS.greys.veryDark}
        setValue={(value) => details.type(key, value)}
        onBlur={() => void details.saveText(key)}
      />
    </View>
  );

  // With `handled`, a tap on an option counts even while the keyboard is open. `isSmall` is tested
  // by its presence, since just the age question has that key.
  return (
    <KeyboardScroll contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <Part title="First and last name">
        {nameField('firstName', 'First name', 'next')}
        {nameField('lastName', 'Last name', 'done')}
      </Part>
      {QUESTIONS.map(({ key, title, options, ...question }) => (
        <Part key={key} title={title}>
          {Object.entries(options).map(([code, label]) => (
            <ProjectRadioInput
              key={code}
              label={label}
              isSelected={details.chosen(key) === code}
              isSmall={'isSmall' in question}
              backgroundColor={COLORS.greys.veryDark}
              onPress={() => void choose(key, code)}
            />
          ))}
        </Part>
      ))}
    </KeyboardScroll>
  );
}

/**
 * `paddingBottom` wins over `padding`. Without a chin height it is 0 + 32 = 32.
 */
const styles = StyleSheet.create({
  content: {
    width: '100%',
    maxWidth: 640,
    alignSelf: 'center',
    gap: 28,
    padding: 16,
    paddingBottom: (CHIN_HEIGHT ?? 0) + 32,
  },
  part: { gap: 12 },
  title: { ...font.h4Bold, color: COLORS.white },
  fields: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  name: { width: '100%' },
});
