/*
 * Sends lessons through the real round trip of `textToKeep` and `parseKept`, then checks that the
 * hook reads the whole lesson when its words were left out, and reads nothing when it had none.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { parseKept, textToKeep } from '@/api/keptText';
import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { useLessonWords } from './useLessonWords';

jest.mock('@/api/lessons', () => ({ getLessonById: jest.fn() }));

const lesson = { id: 'one', title: 'Small Steps', lrcTranscript: '[00:01.00]Begin.' } as Lesson;

test('a lesson out of a kept list is read along all the same; one without words asks for none', async () => {
  jest.mocked(getLessonById).mockResolvedValue(lesson);
  // The kept copy holds `null` for the words, and that is what makes the hook read by id.
  const kept = parseKept(textToKeep(lesson)) as Lesson;
  const { result } = await renderHook(() => useLessonWords(kept));
  await waitFor(() => expect(result.current).toBe(lesson.lrcTranscript));

  jest.mocked(getLessonById).mockClear();
  // There is no `lrcTranscript` here to leave out, so the key stays undefined and the result is an
  // empty string.
  const silent = parseKept(textToKeep({ id: 'two', title: 'No Words' })) as Lesson;
  expect((await renderHook(() => useLessonWords(silent))).result.current).toBe('');
  expect(getLessonById).not.toHaveBeenCalled();
});
