/*
 * Draws the day's questions as fields in one card and passes what is typed to the day's edits. The
 * texts live in the store of `edits`, not here: a change goes into the store, and the component
 * renders again from it. Local state holds just the ticks and whether the lists are complete,
 * which sets off the pulse and the glow. Leaving a field reports its line to `edits.leave`.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import Animated from 'react-native-reanimated';

import { promptOf } from '@/api/journal/questions';
import type { JournalQuestion } from '@/api/journal/types';
import { lineOf, lineStateKey, textOf, type createDayEdits } from '@/hooks/createDayEdits';
import { useStore } from '@/utils/createStore';
import { toggled } from '@/utils/toggled';
import { usePulse } from '@/v2/growth/usePulse';
import { useJournalCard } from './journalCard';
import { JournalSuccessGlow } from './JournalSuccessGlow';
import { LineInput } from './LineInput';
import { MindInput } from './MindInput';
import { QuestionBlock } from './QuestionBlock';
import { areAllFilled, isFilled, splitQuestions } from './questions';
import type { WritingProps } from './useWriting';

type Props = Pick<WritingProps, 'onRevealInput'> & {
  questions: readonly JournalQuestion[];
  /** Questions with an answer that was not taken. */
  refused: readonly string[];
  /**
   * Belongs to the same day as `questions`; the caller makes it, so it can look into the store as
   * well.
   */
  edits: ReturnType<typeof createDayEdits>;
  onFocusChange: (isFocused: boolean) => void;
};

/** The day's questions with room for the answers. */
export function EditableJournal({ questions, refused, edits, onRevealInput, onFocusChange }: Props) {
  const { card } = useJournalCard();
  const { texts } = useStore(edits.store, (state) => state);
  const { free, lists, todo } = splitQuestions(questions);
  /** The things to do that are ticked off. The ticks aren't saved anywhere. */
  const [done, setDone] = useState<readonly string[]>([]);
  // `playKey` counts how often the lists became complete. It starts at 0, which `usePulse` takes
  // as nothing to play, so the card is still when it appears.
  const [completion, setCompletion] = useState({ isWhole: false, playKey: 0 });
  // The card grows by 1.2% in 168 ms and shrinks back in 432, 600 ms in all.
  const pop = usePulse(completion.playKey, 1.012, 168, 432);

  // Makes the handlers for one line. On blur the parent is told first, then the line is handed to
  // `edits.leave`.
  const writing = (question: JournalQuestion, responseKey: string): WritingProps => ({
    onRevealInput,
    onFocus: () => onFocusChange(true),
    onBlur: () => {
      onFocusChange(false);
      edits.leave(lineOf(question, responseKey));
    },
  });

  // Takes in a change to a line of the lists. The free question's field calls `edits.change`
  // directly, so writing there never plays the success effect.
  function changeLine(question: JournalQuestion, responseKey: string, text: string) {
    edits.change(lineOf(question, responseKey), text, textOf(question, responseKey, texts));
    // An emptied thing to do loses its tick, or the next text written in that line would appear as
    // done already.
    if (question === todo && !text.trim()) setDone(done.filter((key) => key !== responseKey));
    // Read from the store itself, because `texts` was taken at the last render and doesn't have
    // this change yet.
    const isWhole = areAllFilled(lists, edits.store.get().texts);
    // The key goes up only on the step from incomplete to complete. The first time takes it from 0
    // to 1, typing on leaves it at 1, and becoming incomplete and then complete again makes it 2.
    setCompletion(({ isWhole: was, playKey }) => ({
      isWhole,
      playKey: isWhole && !was ? playKey + 1 : playKey,
    }));
  }

  // The mounted fields by line key. React calls the ref with null when a field goes away, so the
  // entry turns null and focusing it does nothing.
  const fields = useRef(new Map<string, TextInput | null>());
  // The lines of all lists in the order on screen, so that the last line of one question leads to
  // the first of the next.
  const order = lists.flatMap((question) =>
    question.responses.map(({ key }) => lineStateKey(lineOf(question, key))),
  );
  // Links a line to the one after it. With two questions of three lines each, index 2 leads to
  // index 3, the start of the second question; index 5 finds nothing at 6, so `onNext` is
  // undefined. The next field is looked up when it is called, since it may not be mounted yet
  // during this render.
  function onwards(question: JournalQuestion, responseKey: string) {
    const key = lineStateKey(lineOf(question, responseKey));
    const next = order[order.indexOf(key) + 1];
    return {
      fieldRef: (field: TextInput | null) => void fields.current.set(key, field),
      onNext: next ? () => fields.current.get(next)?.focus() : undefined,
    };
  }

  // The free question uses its first response only. All three steps allow for a day without such a
  // question, whose block is then left out.
  const mindKey = free?.responses[0]?.key ?? '';
  const mind = free ? textOf(free, mindKey, texts) : '';
  return (
    <Animated.View style={[card, pop]}>
      {lists.map((question, at) => (
        <QuestionBlock
          key={question.key}
          question={question}
          isFirst={at === 0}
          isAnswered={isFilled(question, texts) && !refused.includes(question.key)}
        >
          {question.responses.map(({ key, placeholder }, index) => (
            <LineInput
              key={key}
              {...writing(question, key)}
              {...onwards(question, key)}
              number={index + 1}
              isLast={index === question.responses.length - 1}
              label={promptOf(question)}
              text={textOf(question, key, texts)}
              placeholder={placeholder}
              onChange={(text) => changeLine(question, key, text)}
              isDone={question === todo && done.includes(key)}
              onToggleDone={question === todo ? () => setDone(toggled(done, key)) : undefined}
            />
          ))}
        </QuestionBlock>
      ))}
      {free && (
        <QuestionBlock
          question={free}
          isFirst={!lists.length}
          isAnswered={!!mind.trim() && !refused.includes(free.key)}
        >
          <MindInput
            {...writing(free, mindKey)}
            label={promptOf(free)}
            text={mind}
            placeholder={free.responses[0]?.placeholder}
            onChange={(text) => edits.change(lineOf(free, mindKey), text, mind)}
          />
        </QuestionBlock>
      )}
      <JournalSuccessGlow playKey={completion.playKey} />
    </Animated.View>
  );
}
