import { getForcedUpdate } from '@/api';
import {
  FORCE_UPDATE_CHECK_INTERVAL_MS,
  UPDATE_DEFAULT_CTA,
  UPDATE_DEFAULT_DESCRIPTION,
  UPDATE_DEFAULT_HIGHLIGHTED_TEXT,
  UPDATE_DEFAULT_TITLE,
} from '@/defines';
import type { RootParams } from '@/navigation/routes';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

/** Asks whether this version is still served. For one that isn't, `demanded` holds all that is left to show. */
export function createForceUpdateCheck() {
  const store = createStore<{ demanded?: RootParams['ForceUpdate'] }>({});
  let titledAt: number | undefined;

  async function check() {
    log('[FORCE-UPDATE]', 'Checking force update status...');
    try {
      if (store.get().demanded) return;
      const answer = await getForcedUpdate();
      if (!answer || isProjectError(answer)) return;
      const { forceUpdate, title, description, highlightedText, cta } = answer;
      if (title) titledAt = clock.now();
      if (forceUpdate !== true) return;
      store.set({
        demanded: {
          title: title || UPDATE_DEFAULT_TITLE,
          description: description || UPDATE_DEFAULT_DESCRIPTION,
          highlightedText: highlightedText || UPDATE_DEFAULT_HIGHLIGHTED_TEXT,
          cta: cta || UPDATE_DEFAULT_CTA,
        },
      });
    } catch (error) {
      log('Failed to fetch force update status at RootComponent. Details:', error);
    }
  }

  return {
    store,
    check,
    /** On the return to the application. Only an answer with a title puts the next question off. */
    checkAgain: async () => {
      if (titledAt === undefined || clock.now() - titledAt > FORCE_UPDATE_CHECK_INTERVAL_MS) await check();
    },
  };
}
