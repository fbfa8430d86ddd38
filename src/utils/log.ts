/** One way to the console. No token, signed address, e-mail or member's text goes in here. */
type Level = 'log' | 'warn' | 'error';

let sink: (level: Level, parts: unknown[]) => void = (level, parts) => console[level](...parts);

// A released application keeps quiet: messages can hold personal data.
if (typeof __DEV__ !== 'undefined' && !__DEV__ && !process.env.EXPO_PUBLIC_LOCAL_BACKEND) sink = () => {};

export const log = (...parts: unknown[]) => sink('log', parts);
export const warn = (...parts: unknown[]) => sink('warn', parts);

/** Tests listen here instead of replacing the console. */
export function captureLog(listener: (level: Level, parts: unknown[]) => void) {
  const before = sink;
  sink = listener;
  return () => {
    sink = before;
  };
}
