import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { hintLessonCollection } from '@/playback/lessonCollections';
import { resolvePlayContext } from '@/playback/playContext';
import { createStore } from '@/utils/createStore';
import { realLessonToSessionCard, type SessionCardModel } from '@/v2/lib/sessionCards';
import type { MiniPlayerSession } from '@/v2/miniPlayer/MiniPlayerAutoplay';
import { SESSION_CARDS } from '@/v2/shell/seeds/sessionCardSeeds';

type HistoryEntry = { lesson: Lesson; context?: PlayContext; fromFeed: boolean };

export type ShellPlayerState = {
  /** The player is open exactly while a card is set. */
  card?: SessionCardModel;
  realLesson?: Lesson;
  playContext?: PlayContext;
  /** The lesson whose context is being read: until it is there, nobody looks for what may come next. */
  contextAwaitedFor?: string;
  fromFeed: boolean;
  /** The feed's lessons in its order, as the feed last reported them. */
  feedLessons: Lesson[];
  /** The lessons that the player moved forward from, oldest first. */
  history: HistoryEntry[];
  /** Lessons left for another one, or finished in the mini player. */
  playedLessonIds: ReadonlySet<string>;
  initialAutoplayPaused: boolean;
  /** Through the mini player: what is loaded stays as it is, playing or paused. Every other opening asks to play. */
  isReopened: boolean;
};

/** What the mini player carries on with, and what opening the player again restores. */
type ClosedSession = {
  card: SessionCardModel;
  realLesson?: Lesson;
  context?: PlayContext;
  autoplayPaused?: boolean;
  fromFeed: boolean;
  history: HistoryEntry[];
};

export type ChangeLessonOptions = { back?: boolean; clearContext?: boolean; contentGroup?: ContentGroup };

/** Opens, changes and closes the session that the redesigned interface plays. */
export function createShellPlayer(onToast: (text: string) => void) {
  const store = createStore<ShellPlayerState>({
    fromFeed: false,
    feedLessons: [],
    history: [],
    playedLessonIds: new Set(),
    initialAutoplayPaused: false,
    isReopened: false,
  });
  const drawn = createStore(store.get());
  let isDrawnSoon = false;
  store.subscribe(() => {
    if (isDrawnSoon) return;
    isDrawnSoon = true;
    setTimeout(() => {
      isDrawnSoon = false;
      drawn.set(store.get());
    });
  });
  let closed: ClosedSession | undefined;

  const played = (id: string) => new Set(store.get().playedLessonIds).add(id);

  const play = (session: Pick<ShellPlayerState, 'card' | 'realLesson' | 'playContext' | 'fromFeed'>) =>
    store.set({ ...session, isReopened: false });

  async function attachPlayContext(
    lesson: Lesson,
    contentGroupId?: string,
    pendingGroup?: Promise<ContentGroup | undefined>,
  ) {
    if (!contentGroupId) return;
    store.set({ contextAwaitedFor: lesson.id });
    const context = await resolvePlayContext(contentGroupId, pendingGroup).catch(() => undefined);
    if (store.get().realLesson?.id !== lesson.id) return;
    store.set({ contextAwaitedFor: undefined, ...(context && { playContext: context }) });
  }

  function playSessionCard(card: SessionCardModel, fromFeed = false) {
    const { realLesson: lesson, realContentGroup: held, realContentGroupId: id } = card;
    const open = () => play({ card, realLesson: lesson, playContext: undefined, fromFeed });
    if (!lesson || !id) return open();
    // One read serves the playback and the context. Where the feed held the whole group, the sound waits for none.
    const group = held?.itemIds?.length ? Promise.resolve(held) : getContentGroupById(id);
    // Before the lesson opens: its sound starts at once, and wants to know.
    hintLessonCollection(lesson.id, group);
    open();
    void attachPlayContext(lesson, id, group);
  }

  function playSessionByTitle(title: string, _color?: string, lesson?: Lesson, context?: PlayContext) {
    const seed = SESSION_CARDS.find((card) => card.title === title);
    if (!seed && !lesson) return onToast('This session is unavailable right now');
    play({
      card: seed ?? SESSION_CARDS[0],
      realLesson: lesson,
      playContext: context,
      fromFeed: false,
    });
  }

  function playRealLesson(contentGroupId: string, _lessonId: string, lesson?: Lesson, context?: PlayContext) {
    if (!lesson) return;
    playSessionByTitle(lesson.title, undefined, lesson, context);
    if (!context) void attachPlayContext(lesson, contentGroupId);
  }

  function changeLesson(lesson: Lesson, options: ChangeLessonOptions = {}) {
    const { realLesson, playContext, fromFeed, history } = store.get();
    const left = realLesson && realLesson.id !== lesson.id ? realLesson : undefined;
    if (left) store.set({ playedLessonIds: played(left.id), isReopened: false });

    const last = history.at(-1);
    if (options.back && last?.lesson.id === lesson.id) {
      store.set({
        card: realLessonToSessionCard(lesson, last.context?.contentGroup),
        realLesson: lesson,
        playContext: last.context,
        fromFeed: last.fromFeed,
        history: history.slice(0, -1),
      });
      return;
    }
    if (!options.back && left)
      store.set({ history: [...history, { lesson: left, context: playContext, fromFeed }] });

    const cleared = options.contentGroup && { contentGroup: options.contentGroup };
    const context = options.clearContext ? cleared : playContext;
    store.set({
      card: realLessonToSessionCard(lesson, context?.contentGroup),
      realLesson: lesson,
      playContext: context,
    });
  }

  function close({ autoplayPaused }: { autoplayPaused?: boolean } = {}) {
    const { card, realLesson, playContext, fromFeed, history } = store.get();
    if (card) closed = { card, realLesson, context: playContext, autoplayPaused, fromFeed, history };
    store.set({
      card: undefined,
      realLesson: undefined,
      playContext: undefined,
      history: [],
      initialAutoplayPaused: false,
    });
  }

  const closedWith = (lesson: Lesson) => (closed?.realLesson?.id === lesson.id ? closed : undefined);

  function getMiniPlayerSession(lesson: Lesson): MiniPlayerSession {
    const session = closedWith(lesson);
    if (!session?.realLesson) return { realLesson: lesson, isForeign: true };
    const { realLesson, context, autoplayPaused, fromFeed } = session;
    return { realLesson, context, autoplayPaused, fromFeed };
  }

  function advanceMiniPlayer(previous: Lesson, next: MiniPlayerSession) {
    store.set({ playedLessonIds: played(previous.id) });
    const session = closedWith(previous);
    const entry = { lesson: previous, context: session?.context, fromFeed: !!session?.fromFeed };
    closed = {
      card: realLessonToSessionCard(next.realLesson, next.context?.contentGroup),
      realLesson: next.realLesson,
      context: next.context,
      fromFeed: !!next.fromFeed,
      history: [...(session?.history ?? []), entry],
    };
  }

  /** `autoplayPaused`: the mini player waits with a next lesson whose countdown stands still. */
  function reopen(
    current: { lesson: Lesson; collection?: ContentGroup } | undefined,
    autoplayPaused: boolean,
  ) {
    if (!current) return;
    const { lesson, collection } = current;
    const session = closedWith(lesson);
    store.set({
      card: session?.card ?? realLessonToSessionCard(lesson, collection),
      realLesson: session?.realLesson ?? lesson,
      playContext: session?.context,
      fromFeed: !!session?.fromFeed,
      history: session?.history ?? [],
      initialAutoplayPaused: autoplayPaused,
      isReopened: true,
    });
    if (!session?.context) void attachPlayContext(lesson, collection?.id);
  }

  return {
    store,
    /** What is drawn follows a moment later: a press lets its lesson sound first. */
    drawn,
    playSessionCard,
    playSessionByTitle,
    playRealLesson,
    changeLesson,
    close,
    /** Another player takes over, maybe with the same lesson. */
    forgetClosed: () => {
      closed = undefined;
    },
    reopen,
    getMiniPlayerSession,
    advanceMiniPlayer,
    setFeedLessons: (feedLessons: Lesson[]) => store.set({ feedLessons }),
  };
}

export type ShellPlayer = ReturnType<typeof createShellPlayer>;
