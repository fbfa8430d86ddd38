/*
 * Checks that deleting a post from its menu goes back one page, but only if that page is still in
 * front when the answer arrives. The deletion is a promise that the test resolves itself, so it
 * can change the focus between the press and the answer. Navigation, session and menu are replaced
 * by small mocks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { deletePostById } from '../data/posts';
import type { FormattedPost } from '../store/formattedPost';
import { PostMenu } from './PostMenu';

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outside variables
 * whose names begin with `mock`. It is read only when the hook runs, by which time it exists.
 */
const mockNavigation = { isFocused: () => true, canGoBack: () => true, goBack: jest.fn() };
jest.mock('../navigation/routes', () => ({ useKitNavigation: () => mockNavigation }));
// The same id as the post's author below, so the member is looking at their own post.
jest.mock('../session/AuthContextProvider', () => ({ useAuth: () => ({ client: { userId: 'nora' } }) }));
jest.mock('../data/moderators', () => ({ useIsCommunityModerator: () => ({}) }));
jest.mock('../data/posts', () => ({ deletePostById: jest.fn() }));
// The menu is reduced to one text that calls `onDelete`. `Text` is required inside because the
// factory can't use imports from outside.
jest.mock('../elements/ReportDeleteMenu', () => {
  const { Text } = jest.requireActual('react-native');
  return {
    ReportDeleteMenu: ({ onDelete }: { onDelete: () => void }) => <Text onPress={onDelete}>Delete</Text>,
  };
});

it.each([
  { what: 'leaves the page of a deleted post', isStillThere: true, steps: 1 },
  { what: 'leaves no second page when the member went back meanwhile', isStillThere: false, steps: 0 },
])('$what', async ({ isStillThere, steps }) => {
  // Filled in when the promise is created. Until it is called, the deletion stays under way.
  let answer = () => {};
  jest.mocked(deletePostById).mockReturnValue(new Promise((resolve) => (answer = () => resolve(true))));
  mockNavigation.goBack.mockClear();
  // The navigation mock is shared by both cases, so focus and calls are reset before each.
  mockNavigation.isFocused = () => true;
  const post = { postId: 'post', user: { userId: 'nora' } } as FormattedPost;
  render(<PostMenu post={post} isOpen onClose={() => {}} onEdit={() => {}} />);
  fireEvent.press(screen.getByText('Delete'));
  // Changed after the press and before the answer, as if the member had gone back meanwhile.
  mockNavigation.isFocused = () => isStillThere;
  await act(async () => answer());
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(steps);
});
