/*
 * Checks labelSize against sizes measured in a browser, at several widths and with texts of
 * different length.
 */
import { labelSize } from './labelSize';

const grow = ['Energy that lasts until evening', 'A shorter week that produces more'];
const calm = ['Thoughts in their right order', 'A voice that slows down'];
const life = ['Time that nobody has booked', 'Dinner without drama'];

// The sizes at which a browser finds the longer one to fit.
test.each([
  [92.16, grow, 10.1],
  [92.16, calm, 12.8],
  [99.36, calm, 13.5],
  [99.36, life, 12.2],
  [111.96, grow, 12.2],
  [111.96, life, 13.5],
  [111.96, [...life, 'More and more '.repeat(9)], 10.1],
])('in %d points all labels have the size that the longest needs', (width, labels, needed) => {
  // The size falls in steps of 0.05 × 13.5, about 0.68, so an estimate may end up to one step
  // below the measured size.
  const { fontSize } = labelSize(labels, width, 13.5);
  expect(fontSize).toBeLessThan(needed + 0.1);
  expect(fontSize).toBeGreaterThan(needed - 0.8);
});
