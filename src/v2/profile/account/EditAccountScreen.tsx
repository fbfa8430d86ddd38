/*
 * Edits a member's account details piece by piece: a text is saved when its field loses the focus,
 * on Save and on leaving, while a choice is sent as soon as it is picked. `useMemberDetails` holds
 * the values and does the saving; `text` and `select` turn one key of it into the props of a
 * field. The screen itself keeps only which list is open and whether `saveTexts` is at work. Save
 * waits for the answers and closes only if none is an error, whereas going back closes at once.
 */
import { use, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { AGE_OPTIONS, GENDER_OPTIONS } from '@/api/profile/demographics';
import { ProfileContext } from '@/contexts/ProfileContext';
import { ShellContext } from '@/contexts/ShellContext';
import { useSystemBack } from '@/device/back';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { useMemberDetails } from '@/hooks/useMemberDetails';
import { PageFrame } from '@/v2/components/PageFrame';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { Field } from './Field';
import { FocusChips } from './FocusChips';
import { ReadOnlyField } from './ReadOnlyField';
import { Select } from './Select';

type Props = { onBack: () => void };

const TEXTS = ['firstName', 'lastName', 'country'] as const;
/**
 * Object keys are strings, so the count 10 becomes the code '10' with the label '10 min / day',
 * which is the form that `Select` compares and reports.
 */
const GOALS = Object.fromEntries([5, 10, 15, 20, 30].map((count) => [count, `${count} min / day`]));
const REFUSED = 'Your change could not be saved. Please try again.';

export function EditAccountScreen({ onBack }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { say } = use(ShellContext);
  const { getUserDetails } = use(ProfileContext);
  const details = useMemberDetails(() => say(REFUSED));
  // One value for all three lists, so opening one closes the other; undefined means that none is
  // open.
  const [openSelect, setOpenSelect] = useState<'ageGroup' | 'gender' | 'dailyLearningGoal'>();
  const [isSaving, setIsSaving] = useState(false);

  /** Gives whether everything was saved. */
  async function saveTexts() {
    setIsSaving(true);
    // The texts are sent side by side. `map` also hands over the index and the array, so a second
    // parameter added to `saveText` would be filled by them.
    const errors = await Promise.all(TEXTS.map(details.saveText));
    setIsSaving(false);
    return !errors.some(Boolean);
  }

  /** Saves the texts here: a field that has the focus gets no `onBlur` when the screen closes. */
  function leave() {
    // Not awaited: the page closes whatever the answers will be.
    void saveTexts();
    onBack();
  }
  useSystemBack(leave);

  const text = (key: (typeof TEXTS)[number]) => ({
    palette,
    value: details.textOf(key),
    onChangeText: (value: string) => details.type(key, value),
    onBlur: () => void details.saveText(key),
  });

  function select(key: NonNullable<typeof openSelect>, options: Record<string, string>) {
    // Without a value, or with a code that `options` lacks, `valueLabel` is undefined and the box
    // reads 'Not set'.
    const value = details.chosen(key);
    return {
      palette,
      options,
      value,
      valueLabel: value ? options[value] : undefined,
      onSelect: (code: string) => void details.choose(key, code),
      open: openSelect === key,
      // Toggling an open key closes it; toggling another key replaces the open one in a single
      // step.
      onToggle: () => setOpenSelect((open) => (open === key ? undefined : key)),
    };
  }

  const save = (
    <Pressable
      role="button"
      hitSlop={12}
      disabled={isSaving}
      onPress={async () => {
        // After a refusal the page stays, with the typed text still in its field.
        if (await saveTexts()) onBack();
      }}
      style={isSaving && styles.busy}
    >
      <Text style={styles.save}>Save</Text>
    </Pressable>
  );

  // The tap catcher lies at zIndex 5 over the page, so the row with an open list must be lifted to
  // 10, or its options could not be pressed. The goal list needs no such row: `Select` lifts
  // itself among its siblings.
  const isRowOpen = openSelect === 'ageGroup' || openSelect === 'gender';
  return (
    <PageFrame title="Account details" onBack={leave} action={save} contentStyle={styles.content}>
      {(scroll) => (
        <KeyboardScroll {...scroll} bottomOffset={24}>
          {openSelect && (
            <Pressable
              aria-hidden
              focusable={false}
              onPress={() => setOpenSelect(undefined)}
              style={styles.outside}
            />
          )}
          <Text role="heading" aria-level={2} style={styles.heading}>
            YOUR DETAILS
          </Text>
          <View style={styles.row}>
            <Field {...text('firstName')} label="First name" autoComplete="given-name" style={styles.half} />
            <Field {...text('lastName')} label="Last name" autoComplete="family-name" style={styles.half} />
          </View>
          <ReadOnlyField label="Email" value={getUserDetails()?.email || undefined} palette={palette} />
          <View style={[styles.row, isRowOpen && styles.front]}>
            <Select {...select('ageGroup', AGE_OPTIONS)} label="Age" style={styles.half} />
            <Select {...select('gender', GENDER_OPTIONS)} label="Gender" style={styles.half} />
          </View>
          <Field {...text('country')} label="Country" autoComplete="country" />
          <Text role="heading" aria-level={2} style={[styles.heading, styles.second]}>
            FROM YOUR ONBOARDING
          </Text>
          <FocusChips
            value={details.chosen('onboarding.bgPillar')}
            onChoose={(code) => void details.choose('onboarding.bgPillar', code)}
          />
          <Select {...select('dailyLearningGoal', GOALS)} label="Daily learning goal" />
        </KeyboardScroll>
      )}
    </PageFrame>
  );
}

/**
 * The side padding of 20 has to match `INSET` in FocusChips, which cancels it with a negative
 * margin.
 */
const useStyles = themed(({ palette }) => ({
  content: { flexGrow: 1, gap: 18, paddingHorizontal: 20 },
  outside: { ...StyleSheet.absoluteFill, zIndex: 5 },
  heading: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 12, letterSpacing: 1.1, color: palette.eaSecText },
  second: { marginTop: 14 },
  row: { flexDirection: 'row', gap: 12 },
  front: { zIndex: 10 },
  half: { flex: 1 },
  busy: { opacity: 0.5 },
  save: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 16, color: palette.eaSaveText },
}));
