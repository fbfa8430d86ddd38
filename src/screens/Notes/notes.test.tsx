import type { ComponentProps, PropsWithChildren } from 'react';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';

import type { Lesson } from '@/api/lessons/types';
import { getNoteForLinkedContent } from '@/api/notes';
import type { Note } from '@/api/notes/types';
import type { Profile } from '@/api/profile/types';
import { notePreview } from '@/components/notes/notePreview';
import { YourNotesCard } from '@/components/notes/YourNotesCard';
import { NotesContext, notesDefaults } from '@/contexts/NotesContext';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import type { RootParams } from '@/navigation/routes';
import { createStore, useStore } from '@/utils/createStore';
import AddNote from './AddNote';
import KeyTakeaways from './KeyTakeaways';
import { withTakeaway } from './withTakeaway';

const lesson = {
  id: 'no',
  title: 'Saying No Kindly',
  keyTakeaways: ['A soft no is still a no', 'Say it early', 'Leave out the excuse'],
} as Lesson;

const Stack = createStackNavigator<RootParams>();
const notes = createStore<{ held?: Note }>({});

function Notes({ children }: PropsWithChildren) {
  const held = useStore(notes, (state) => state.held);
  const value: ComponentProps<typeof NotesContext>['value'] = {
    ...notesDefaults,
    lastSavedNote: held,
    getNoteByLinkedContentId: async () => notes.get().held,
    keepNote: ({ id }, text) =>
      notes.set({
        held: { id: 'n', linkedContentId: id, text, createdAtDate: new Date(2027, 2, 19) } as Note,
      }),
  };
  return <NotesContext value={value}>{children}</NotesContext>;
}

beforeEach(() => {
  jest.useFakeTimers();
  notes.set({ held: undefined });
});
afterEach(() => jest.useRealTimers());

const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(1500)));

it('a takeaway goes into the note, and the note shows on the card', async () => {
  render(
    <Notes>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="KeyTakeaways" component={KeyTakeaways} initialParams={{ content: lesson }} />
          <Stack.Screen name="AddNote" component={AddNote} />
        </Stack.Navigator>
      </NavigationContainer>
    </Notes>,
  );
  await settle();
  screen.getByText('3 items');
  screen.getByText('Add your own notes');
  fireEvent.press(screen.getAllByText('Add to your notes')[0]);
  await settle();
  expect(screen.getByLabelText('Note').props.value).toBe('A soft no is still a no');
  // Outside of `KeyboardRoom` the last lines of a note would lie behind a phone's keyboard.
  within(screen.UNSAFE_getByType(KeyboardRoom)).getByLabelText('Note');
  fireEvent.press(screen.getByLabelText('Back'));
  await settle();
  screen.getByText('Update your notes');
  expect(screen.getAllByText('A soft no is still a no')).toHaveLength(2);
});

it.each([
  [19, 'Mine'],
  [21, 'Mine and theirs'],
])('the card shows the newest note: saved here on day 20, elsewhere on day %d', async (day, shown) => {
  const noteOf = (text: string, date: number) =>
    ({ linkedContentId: lesson.id, text, updatedAtDate: new Date(2027, 2, date) }) as Note;
  jest.spyOn(getNoteForLinkedContent, 'ask').mockResolvedValue(noteOf('Mine and theirs', day));
  notes.set({ held: noteOf('Mine', 20) });
  render(
    <ProfileContext value={{ ...profileDefaults, currentProfile: { id: `nora ${day}` } as Profile }}>
      <Notes>
        <YourNotesCard content={lesson} onPress={() => {}} />
      </Notes>
    </ProfileContext>,
  );
  await settle();
  screen.getByText(shown);
});

it.each([
  ['', 'T', 'T'],
  ['Mine', '\nT\n', 'Mine\nT\n'],
  ['Mine, and T', 'T', 'Mine, and T'],
  ['Mine', undefined, 'Mine'],
])('%j with the takeaway %j becomes %j', (note, takeaway, text) =>
  expect(withTakeaway(note, takeaway)).toBe(text),
);

it.each([
  ['  \n ', ''],
  ['Short', 'Short'],
  ['Two  blanks', 'Two blanks...'],
  ['A note that goes on for quite a while', 'A note that goes on for quite...'],
])('%j is previewed as %j', (text, preview) => expect(notePreview(text)).toBe(preview));
