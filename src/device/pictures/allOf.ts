import { warn } from '@/utils/log';

/** Waits for all of them. One that fails is left to the console, under this text. */
export async function allOf(tasks: readonly Promise<unknown>[], text: string) {
  const results = await Promise.allSettled(tasks);
  const failed = results.find((result) => result.status === 'rejected');
  if (failed) warn(text, failed.reason);
}
