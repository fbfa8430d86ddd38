/*
 * Checks by the length of the transition when a picture fades in and when it is there at once.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Picture } from './Picture';

it('fades in, but neither where it was shown before nor where it must not', () => {
  const fadeOf = (label: string) => screen.getByLabelText(label).props.transition.duration;
  render(<Picture label="first" source="a.jpg" />);
  expect(fadeOf('first')).toBe(160);
  // Loading marks "a.jpg" as known for the whole module, so another component showing it doesn't
  // fade. "b.jpg" was never loaded: there only `fades` makes it 0.
  fireEvent(screen.getByLabelText('first'), 'load', { nativeEvent: {} });

  render(
    <>
      <Picture label="again" source="a.jpg" />
      <Picture label="card" source="b.jpg" fades={false} />
    </>,
  );
  expect([fadeOf('again'), fadeOf('card')]).toEqual([0, 0]);
});
