/*
 * Queues messages for one socket so that a later one never overtakes a delayed one. A message goes
 * out directly only while nothing waits.
 */
import type { WebSocket } from 'ws';

/** Sends in order, also while answers are made slow on purpose. */
export function createOutbox(socket: WebSocket, delay: () => number) {
  const waiting: { text: string; due: number }[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  function pump() {
    timer = undefined;
    // Only the head is tested, so a message due sooner still waits behind it.
    while (waiting[0] && waiting[0].due <= Date.now()) socket.send(waiting.shift()?.text ?? '');
    if (waiting[0]) timer = setTimeout(pump, waiting[0].due - Date.now());
  }

  return {
    send(message: object) {
      const text = JSON.stringify(message);
      const wait = delay();
      if (!wait && !waiting.length) socket.send(text);
      else {
        waiting.push({ text, due: Date.now() + wait });
        if (!timer) pump();
      }
    },
    close: () => clearTimeout(timer),
  };
}
