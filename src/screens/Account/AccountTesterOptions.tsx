/*
 * Offers two resets, each behind a confirmation. A press goes through `ask`, which shows the
 * dialog, and "Yes" goes on to `run`, which resets, reports the outcome and reloads the tabs'
 * data.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { resetLearningPaths } from '@/api/learningPath';
import { resetInitialSurvey } from '@/api/surveys';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { showAlert } from '@/device/dialogs';
import { COLORS } from '@/theme/colors';
import { getProjectErrorForCode, type ProjectError } from '@/utils/errors';
import { AccountListGroupItem } from './AccountListGroupItem';

/**
 * Resolves to an error when it failed and to undefined when it worked, so a truthy result means
 * failure.
 */
type Reset = (profileId: string) => Promise<ProjectError | undefined>;

/** For testers: begins again with what a member is asked once. */
export function AccountTesterOptions() {
  const { currentProfile } = use(ProfileContext);
  const { showToast } = use(ToastContext);
  const { refreshData } = use(TabsDataContext);

  async function run(reset: Reset, done: string, reason: string) {
    // Without a profile id the reset isn't called at all, and the same message is shown as for a
    // reset that failed.
    if (!currentProfile?.id || (await reset(currentProfile.id))) {
      showToast(getProjectErrorForCode('genericTryAgain').getUserMessage());
      return;
    }
    showToast(done);
    // Comes after the reset, so that the data is read anew. Nothing waits for it.
    void refreshData(reason, true);
  }

  // Returns the press handler rather than showing the dialog, so it can be called while rendering.
  // "No" has no handler and changes nothing.
  const ask = (reset: Reset, done: string, reason: string) => () =>
    showAlert('Confirmation', 'Are you sure you want to proceed?', [
      { text: 'No' },
      { text: 'Yes', style: 'destructive', onPress: () => void run(reset, done, reason) },
    ]);

  return (
    <View style={styles.block}>
      <AccountListGroupItem
        type="resetInitialSurvey"
        onPress={ask(resetInitialSurvey, 'Survey was reset', 'onResetSurveyPress')}
      />
      <AccountListGroupItem
        type="resetLearningPaths"
        onPress={ask(resetLearningPaths, 'Growth path was reset', 'onResetLearningPathPress')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { borderBottomWidth: 1, borderBottomColor: COLORS.greys.darkerTransparent },
});
