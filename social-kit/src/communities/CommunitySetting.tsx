/*
 * Leads to the member list of a community and lets the user leave or close it. Leaving is sent at
 * once, while closing first goes through a confirming alert. Both run through the same useAction,
 * so one busy flag lays the overlay over the page, and the result of the run decides whether the
 * screen moves on.
 */
import { StyleSheet, View } from 'react-native';
import { CommunityRepository } from 'social-client/CommunityRepository';
import { SocialError } from 'social-client/SocialError';

import { showAlert } from '@/device/dialogs';
import { useTerms } from '../configuration/terms';
import { sayRefused } from '../data/sayRefused';
import { useAction } from '../data/useAction';
import { KitIcon } from '../elements/KitIcon';
import { LoadingOverlay } from '../elements/LoadingOverlay';
import { SettingPage } from '../elements/SettingPage';
import { SettingRow } from '../elements/SettingRow';
import type { KitScreenProps } from '../navigation/routes';
import { useKitTheme } from '../theme/ThemeProvider';

/** Who belongs to a community, and the two ways out of it. */
export default function CommunitySetting({ navigation, route }: KitScreenProps<'CommunitySetting'>) {
  // The moderator flag isn't used for the rows here; it is only handed on to the member list.
  const { communityId, isModerator } = route.params;
  const { base } = useKitTheme();
  const { community, lower } = useTerms();
  const { isBusy, run } = useAction();

  async function leave() {
    const hasLeft = await run(
      () => CommunityRepository.leaveCommunity(communityId),
      (error) => {
        // A forbidden leave is answered with the reason and the way that remains. Every other
        // error gets the general refusal.
        if (error instanceof SocialError && error.kind === 'forbidden')
          showAlert(
            `Unable to leave ${lower.community}`,
            `This ${lower.community} is yours: you can only close it.`,
          );
        else sayRefused();
      },
    );
    // The answer may come after the user has moved on. Without the focus check, going back would
    // then close a different screen.
    if (hasLeft && navigation.isFocused()) navigation.goBack();
  }
  async function close() {
    // No error handler is given here, unlike in leave: the result alone picks between the alert
    // and the way out.
    const isClosed = await run(() => CommunityRepository.deleteCommunity(communityId));
    // The alert is shown even if the screen has lost focus; only the navigation depends on it.
    // With pop, the navigator returns to a Home already in the stack, which takes the screens of
    // the closed community off it.
    if (!isClosed)
      showAlert(`Unable to close ${lower.community}`, 'Something went wrong. Please try again later');
    else if (navigation.isFocused()) navigation.navigate('Home', undefined, { pop: true });
  }
  const askToClose = () =>
    showAlert(
      `Close ${lower.community}?`,
      `All members will be removed from the ${lower.community}. All posts, messages, reactions and media shared in ${lower.community} will be deleted. This cannot be undone`,
      [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Close', style: 'destructive', onPress: () => void close() },
      ],
    );

  return (
    <>
      <SettingPage title="Basic info">
        <SettingRow
          label="Members"
          icon={<KitIcon name="communitySettingMemberIcon" color={base} width={30} height={30} />}
          hasArrow
          onPress={() => navigation.navigate('CommunityMemberDetail', { communityId, isModerator })}
        />
        <View style={styles.gap} />
        <SettingRow label={`Leave ${community}`} isDanger onPress={() => void leave()} />
        <SettingRow label={`Close ${community}`} isDanger onPress={askToClose} />
      </SettingPage>
      <LoadingOverlay isLoading={isBusy} />
    </>
  );
}

const styles = StyleSheet.create({ gap: { height: 28 } });
