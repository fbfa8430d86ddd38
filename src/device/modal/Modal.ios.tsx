import { createContext, use, useEffect, useRef, useState } from 'react';
import { Modal as SystemModal, type ModalProps } from 'react-native';

import { createTurns } from './createTurns';

/** Of the screen, or of the window that this one stands in. */
const Turns = createContext(createTurns());

/**
 * iOS shows one window at a time over a screen, and refuses the next one without a word until the first is gone; React
 * Native takes it for open then, and nothing opens any more. So each waits for its turn. What has to stand over an
 * open window belongs inside it.
 */
export function Modal({ visible = true, onDismiss, children, ...props }: ModalProps) {
  const turns = use(Turns);
  const [inside] = useState(createTurns);
  const [isOpen, setOpen] = useState(false);
  const gone = useRef<() => void>(undefined);

  useEffect(() => {
    if (!visible) return;
    const open = () => setOpen(true);
    turns.wait(open);
    return () => {
      setOpen(false);
      gone.current = turns.close(open);
    };
  }, [visible, turns]);

  return (
    <SystemModal
      {...props}
      visible={visible && isOpen}
      onDismiss={() => {
        gone.current?.();
        onDismiss?.();
      }}
    >
      <Turns value={inside}>{children}</Turns>
    </SystemModal>
  );
}
