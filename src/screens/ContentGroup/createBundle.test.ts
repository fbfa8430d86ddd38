/*
 * Checks that a bundle's store survives failed and overtaken reads. The backend call is mocked, so
 * each test decides what is answered and when, and then compares the store with what should be
 * left.
 */
import { getContentGroupData } from '@/api/contentGroup';
import type { ContentGroup, ContentGroupFilters } from '@/api/contentGroup/types';
import { getProjectErrorForCode } from '@/utils/errors';
import { createBundle } from './createBundle';

jest.mock('@/api/contentGroup', () => ({ getContentGroupData: { orError: jest.fn() } }));
const read = getContentGroupData.orError as jest.Mock;

const chosen = (expertise: string): ContentGroupFilters => ({
  selectedFilters: { pillarExpertises: [expertise] },
});
const bundle = { id: 'shelf', filters: chosen('beginner') } as ContentGroup;
const failure = getProjectErrorForCode('generic');

test('a failed answer leaves the collections and the selection that belongs to them', async () => {
  const onRefused = jest.fn();
  const { store, ask } = createBundle(bundle, onRefused);
  // Nothing has been read yet, so there is nothing to go back to: the state is failed and
  // onRefused stays silent.
  read.mockResolvedValueOnce(failure);
  await ask();
  expect(store.get().state).toBe('failed');
  expect(onRefused).not.toHaveBeenCalled();

  read
    .mockResolvedValueOnce({ list: [{ id: 'one' }], filters: chosen('beginner') })
    .mockResolvedValueOnce(failure);
  await ask();
  // Not awaited yet, because ask sets the loading state and the new choice before it waits for the
  // answer.
  const asking = ask(chosen('expert'));
  expect(store.get()).toMatchObject({ state: 'loading', filters: chosen('expert') });
  await asking;
  expect(store.get()).toEqual({ state: 'ready', collections: [{ id: 'one' }], filters: chosen('beginner') });
  expect(onRefused).toHaveBeenCalledTimes(1);
});

test('what is pressed while an answer is on its way is followed, whichever comes first', async () => {
  const { store, ask } = createBundle(bundle, jest.fn());
  // Holds one resolver for each call of the mock, in the order of asking, so that the test can
  // answer them in any order.
  const answers: ((filters: ContentGroupFilters) => void)[] = [];
  read.mockImplementation(
    () => new Promise((answer) => answers.push((filters) => answer({ list: [], filters }))),
  );
  const asked = [ask(), ask(chosen('expert'))];
  // The second question is answered first. The beginner answer then arrives late and must not
  // replace expert.
  answers[1](chosen('expert'));
  answers[0](chosen('beginner'));
  await Promise.all(asked);
  expect(store.get()).toEqual({ state: 'ready', collections: [], filters: chosen('expert') });
});
