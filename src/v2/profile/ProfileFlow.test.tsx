/*
 * Walks from the profile through the settings to the account details, then calls that screen's
 * `onBack` twice, as a slow save would. The mocked screens offer only the presses this walk needs.
 */
import { Text as MockText } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import ProfileFlow from './ProfileFlow';
import type { ProfileFlowProps } from './types';

/**
 * Jest lifts the mocks above the imports and lets their factories use outer variables only if the
 * name begins with "mock".
 */
let mockLeaveAccount: () => void;
jest.mock('@/v2/profile/account/EditAccountScreen', () => ({
  EditAccountScreen: ({ onBack }: { onBack: () => void }) => {
    mockLeaveAccount = onBack;
    return null;
  },
}));
jest.mock('@/v2/profile/settings/SettingsScreen', () => ({
  SettingsScreen: (props: { onBack: () => void; onPressEditAccount: () => void }) => (
    <>
      <MockText onPress={props.onPressEditAccount}>Account details</MockText>
      <MockText onPress={props.onBack}>Back</MockText>
    </>
  ),
}));
jest.mock('@/v2/profile/home/ProfileScreen', () => ({
  ProfileScreen: ({ onPressGear }: { onPressGear: () => void }) => (
    <MockText onPress={onPressGear}>Profile</MockText>
  ),
}));

it('stays where the member went when the account details are saved only then', () => {
  render(<ProfileFlow {...({} as ProfileFlowProps)} />);
  fireEvent.press(screen.getByText('Profile'));
  fireEvent.press(screen.getByText('Account details'));
  act(() => mockLeaveAccount());
  fireEvent.press(screen.getByText('Back'));
  // This callback still belongs to the account screen, but the profile is now shown, so the place
  // must stay unchanged.
  act(() => mockLeaveAccount());
  expect(screen.getByText('Profile')).toBeTruthy();
});
