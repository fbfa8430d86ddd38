/*
 * Scrolls a centred list to its third card, widens it, and expects a jump to that card's new
 * centre.
 */
import { FlatList, Text } from 'react-native';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { SnapList } from './SnapList';

test('a turned tablet shows the same card, in the middle again', () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation(() => {});
  render(
    <SnapList
      label="Cards"
      data={['a', 'b', 'c', 'd', 'e', 'f']}
      keyOf={(card) => card}
      render={(card) => <Text>{card}</Text>}
      itemSize={300}
      isCentred
    />,
  );
  const list = screen.getByLabelText('Cards');
  const turn = (width: number) =>
    fireEvent(list, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width, height: 400 } } });
  // The third card begins at 600, less half the free width: 400 at width 700, 250 at 1000.
  const inMiddle = (width: number) => 2 * 300 - (width - 300) / 2;
  // This layout must come first: `onScroll` ignores events whose width differs from the stored
  // one.
  turn(700);
  fireEvent.scroll(list, {
    nativeEvent: {
      contentOffset: { x: inMiddle(700), y: 0 },
      layoutMeasurement: { width: 700, height: 400 },
      contentSize: { width: 1800, height: 400 },
    },
  });
  turn(1000);
  expect(scroll).toHaveBeenLastCalledWith({ offset: inMiddle(1000), animated: false });
});
