/*
 * A small message field that takes the focus when it appears and leaves sending and revealing to
 * its caller.
 */
import { MessageField } from '@/v2/components/MessageField';

type Props = {
  firstName: string;
  /** Unless it answers true the text stays. */
  onSend: (text: string) => Promise<boolean> | boolean;
  onRevealInput: (distance: number) => void;
};

export const PlayerReplyBox = ({ firstName, ...field }: Props) => (
  <MessageField small autoFocus placeholder={`Reply to ${firstName}…`} {...field} />
);
