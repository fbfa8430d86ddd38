import { createTurns } from './createTurns';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function open(turns: ReturnType<typeof createTurns>) {
  const begin = jest.fn();
  turns.wait(begin);
  return { begin, close: () => turns.close(begin) };
}

it('opens each window once the one before it is gone; who gave up waiting never opens', () => {
  const turns = createTurns();
  const [menu, hasty, form] = [open(turns), open(turns), open(turns)];
  expect(menu.begin).toHaveBeenCalled();
  const gone = menu.close();
  hasty.close();
  expect(form.begin).not.toHaveBeenCalled();
  gone();
  expect(form.begin).toHaveBeenCalledTimes(1);
  expect(hasty.begin).not.toHaveBeenCalled();
});

it('waits for no window that never says it is gone', () => {
  const turns = createTurns();
  const [lost, next] = [open(turns), open(turns)];
  lost.close();
  jest.runAllTimers();
  expect(next.begin).toHaveBeenCalledTimes(1);
});
