import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { useSystemBack } from '@/device/back';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { PageFrame } from '@/v2/components/PageFrame';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { Field } from './Field';
import { FocusChips } from './FocusChips';
import { ReadOnlyField } from './ReadOnlyField';
import { Select } from './Select';
import { useAccountForm } from './useAccountForm';
import { useRealAccount, type AccountModel } from './useRealAccount';

type Props = { onBack: () => void };

/** A profile that arrives later fills the form once. */
export function EditAccountScreen(props: Props) {
  const account = useRealAccount();
  return <AccountForm key={String(account.hasProfile)} {...props} account={account} />;
}

function AccountForm({ account, onBack }: Props & { account: AccountModel }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const form = useAccountForm(account);
  const [openSelect, setOpenSelect] = useState<'ageGroup' | 'gender' | 'dailyLearningGoal'>();

  /** A field that was being edited never gets to tell that it was left. */
  function leave() {
    void form.saveTexts();
    onBack();
  }
  useSystemBack(leave);

  const text = (key: 'firstName' | 'lastName' | 'country') => ({
    palette,
    value: form.texts[key],
    onChangeText: (value: string) => form.type(key, value),
    onBlur: () => void form.saveText(key),
  });

  function select(key: NonNullable<typeof openSelect>, options: Record<string, string>) {
    const value = form.valueOf(key);
    return {
      palette,
      options,
      value,
      valueLabel: value ? options[value] : undefined,
      onSelect: (code: string) => void form.choose(key, code),
      open: openSelect === key,
      onToggle: () => setOpenSelect((open) => (open === key ? undefined : key)),
    };
  }

  const save = (
    <Pressable
      role="button"
      hitSlop={12}
      disabled={form.isSaving}
      onPress={async () => {
        if (await form.saveTexts()) onBack();
      }}
      style={form.isSaving && styles.busy}
    >
      <Text style={styles.save}>Save</Text>
    </Pressable>
  );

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
          <ReadOnlyField label="Email" value={account.email} palette={palette} />
          <View style={[styles.row, isRowOpen && styles.front]}>
            <Select {...select('ageGroup', account.ageOptions)} label="Age" style={styles.half} />
            <Select {...select('gender', account.genderOptions)} label="Gender" style={styles.half} />
          </View>
          <Field {...text('country')} label="Country" autoComplete="country" />
          <Text role="heading" aria-level={2} style={[styles.heading, styles.second]}>
            FROM YOUR ONBOARDING
          </Text>
          <FocusChips value={form.valueOf('focus')} onChoose={(code) => void form.choose('focus', code)} />
          <Select {...select('dailyLearningGoal', account.goalOptions)} label="Daily learning goal" />
        </KeyboardScroll>
      )}
    </PageFrame>
  );
}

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
