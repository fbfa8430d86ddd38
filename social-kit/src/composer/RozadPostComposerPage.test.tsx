/*
 * Renders the composer page with a bar as its child and checks that the bar's height reaches the
 * scroll view's `bottomOffset`.
 */
import { View } from 'react-native';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { RozadPostComposerPage } from './RozadPostComposerPage';
import type { PostForm } from './usePostForm';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('../navigation/routes', () => ({ useKitNavigation: () => ({}) }));

it('keeps the line that is written above the bar at its foot', () => {
  const form = { title: '', body: { text: '', mentions: [] }, media: [] } as unknown as PostForm;
  render(
    <RozadPostComposerPage
      form={form}
      heading="Morning Momentum"
      action={{ label: 'Post', onPress: jest.fn() }}
    >
      <View testID="bar" />
    </RozadPostComposerPage>,
  );
  // Nothing is measured in a test, so the height is reported by hand. The bar has no `onLayout`
  // itself; the event climbs to the page's wrapper around it.
  fireEvent(screen.getByTestId('bar'), 'layout', { nativeEvent: { layout: { height: 74 } } });
  // Strictly more than 74, so the gap must be added too: 74 + 16 gives 90.
  expect(screen.UNSAFE_getByType(KeyboardScroll).props.bottomOffset).toBeGreaterThan(74);
});
