import { createContext, use, useEffect, useRef, useState } from 'react';
import { Modal as SystemModal, type ModalProps } from 'react-native';

import { createTurns } from './createTurns';

/** The line of windows over the screen, or over the window in which this one stands. */
const Turns = createContext(createTurns());

/**
 * iOS shows one window at a time over a screen. It silently refuses a second one until the first is gone, but React
 * Native takes it for open, and then no window opens any more. So each window waits for its turn. A window that has to
 * stand over an open one must be inside it.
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
