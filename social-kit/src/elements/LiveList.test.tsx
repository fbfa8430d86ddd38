/*
 * Checks that `LiveList` keeps waiting when a filter has emptied the first page but more pages
 * exist, and that it shows the failure when the next delivery is an error.
 */
import { Text } from 'react-native';
import { act, render, screen } from '@testing-library/react-native';
import { SocialError } from 'social-client/SocialError';
import type { Many } from 'social-client/types';

import { useMany } from '../data/useMany';
import { LiveList } from './LiveList';

/**
 * Set once `useMany` subscribes during the render, so it can be called only after `render`.
 */
let deliver: Many<string>;
const getPosts = (_: object, callback: Many<string>) => {
  deliver = callback;
  return () => {};
};

/**
 * Filters out 'picture', so a page of `['picture']` reaches the list as `[]`.
 */
function Texts() {
  const live = useMany(getPosts, {});
  return (
    <LiveList
      live={{ ...live, data: live.data?.filter((post) => post !== 'picture') }}
      keyOf={(post) => post}
      row={(post) => <Text>{post}</Text>}
      what="posts"
    />
  );
}

it('waits for the next page while the first has nothing for it, and says so when that fails', () => {
  const page = { hasNextPage: true, onNextPage: () => {} };
  render(<Texts />);
  act(() => deliver({ ...page, loading: false, data: ['picture'] }));
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  act(() => deliver({ ...page, loading: false, error: new SocialError('offline') }));
  expect(screen.getByText("Couldn't load posts. Tap to try again.")).toBeTruthy();
});
