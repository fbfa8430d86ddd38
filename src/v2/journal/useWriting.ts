import { useFieldFocus } from '@/v2/components/useFieldFocus';
import { useInputReveal } from '@/v2/components/useInputReveal';

export type WritingProps = {
  onFocus: () => void;
  onBlur: () => void;
  /** Asks for room above the keyboard. */
  onRevealInput: (distance: number) => void;
};

/** A field of the journal while it is written in. */
export function useWriting({ onFocus, onBlur, onRevealInput }: WritingProps) {
  const [isFocused, setFocused] = useFieldFocus(onFocus, onBlur);
  const reveal = useInputReveal(onRevealInput);
  return {
    ref: reveal.ref,
    isFocused,
    focus: () => {
      setFocused(true);
      reveal.onFocus();
    },
    blur: () => {
      setFocused(false);
      reveal.onBlur();
    },
  };
}
