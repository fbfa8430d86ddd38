import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { TrackPlayerContextValue } from '@/contexts/TrackPlayerContext';
import { hintLessonCollection } from '@/playback/lessonCollections';
import { CANNOT_PLAY } from '@/playback/playbackFailure';
import { resolvePlayContext } from '@/playback/playContext';
import { createStore } from '@/utils/createStore';
import { realLessonToSessionCard, type SessionCardModel } from '@/v2/lib/sessionCards';
import type { MiniPlayerSession } from '@/v2/miniPlayer/MiniPlayerAutoplay';
import { SESSION_CARDS } from '@/v2/samples/sessionCardSeeds';

type HistoryEntry = { lesson: Lesson; context?: PlayContext; fromFeed: boolean };

export type ShellPlayerState = {
  /** The player is open exactly while a card is set. */
  card?: SessionCardModel;
  realLesson?: Lesson;
  playContext?: PlayContext;
  /** Set while the play context is being read: until it is there, no next lesson is looked for. */
  contextRead?: Promise<PlayContext | undefined>;
  fromFeed: boolean;
  /** The feed's lessons in its order, as the feed last reported them. */
  feedLessons: Lesson[];
  /** The lessons that the player moved forward from, oldest first. */
  history: HistoryEntry[];
  /** Lessons left for another one, or finished in the mini player. */
  playedLessonIds: ReadonlySet<string>;
  initialAutoplayPaused: boolean;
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

type Session = Pick<ShellPlayerState, 'card' | 'realLesson' | 'playContext' | 'fromFeed'>;

/** Opens, changes and closes the session that the redesigned interface plays. */
export function createShellPlayer(
  onToast: (text: string) => void,
  sound: Pick<TrackPlayerContextValue, 'start' | 'playerPause'>,
) {
  const store = createStore<ShellPlayerState>({
    fromFeed: false,
    feedLessons: [],
    history: [],
    playedLessonIds: new Set(),
    initialAutoplayPaused: false,
  });
  let closed: ClosedSession | undefined;

  const played = (id: string) => new Set(store.get().playedLessonIds).add(id);

  /** Starts the sound at once with the press, before the player is drawn. */
  async function begin(lesson?: Lesson, collection?: ContentGroup) {
    // A video begins in its view, and a card alone makes no sound.
    if (!lesson || lesson.mediaType === 'video') return sound.playerPause();
    const { failedAt } = await sound.start(lesson, collection);
    // An open player says so itself.
    if (failedAt && !store.get().card) onToast(CANNOT_PLAY);
    return undefined;
  }

  function play(session: Partial<ShellPlayerState> & Session) {
    void begin(session.realLesson, session.playContext?.contentGroup);
    store.setSoon({ contextRead: undefined, ...session });
  }

  async function attachPlayContext(
    contentGroupId?: string,
    pendingGroup?: Promise<ContentGroup | undefined>,
  ) {
    if (!contentGroupId) return;
    const contextRead = resolvePlayContext(contentGroupId, pendingGroup).catch(() => undefined);
    store.setSoon({ contextRead });
    const context = await contextRead;
    // Something else was opened meanwhile, or the same lesson from elsewhere.
    if (store.get().contextRead !== contextRead) return;
    store.setSoon({ contextRead: undefined, ...(context && { playContext: context }) });
  }

  function playSessionCard(card: SessionCardModel, fromFeed = false) {
    const { realLesson: lesson, realContentGroup: held, realContentGroupId: id } = card;
    const open = () => play({ card, realLesson: lesson, playContext: undefined, fromFeed });
    if (!lesson || !id) return open();
    // The group is read once, for the playback and for the context. If the feed holds all of it, the sound needn't
    // wait.
    const group = held?.itemIds?.length ? Promise.resolve(held) : getContentGroupById(id);
    // Called before the lesson opens, because its sound starts at once and needs to know the collection.
    hintLessonCollection(lesson.id, group);
    open();
    void attachPlayContext(id, group);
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
    if (!context) void attachPlayContext(contentGroupId);
  }

  function changeLesson(lesson: Lesson, options: ChangeLessonOptions = {}) {
    const { realLesson, playContext, fromFeed, history, playedLessonIds } = store.get();
    const left = realLesson && realLesson.id !== lesson.id ? realLesson : undefined;
    const change = (session: Omit<HistoryEntry, 'lesson'>, before: HistoryEntry[]) =>
      play({
        card: realLessonToSessionCard(lesson, session.context?.contentGroup),
        realLesson: lesson,
        playContext: session.context,
        fromFeed: session.fromFeed,
        history: before,
        playedLessonIds: left ? played(left.id) : playedLessonIds,
      });

    const last = history.at(-1);
    if (options.back && last?.lesson.id === lesson.id) return change(last, history.slice(0, -1));

    const cleared = options.contentGroup && { contentGroup: options.contentGroup };
    const context = options.clearContext ? cleared : playContext;
    const isForward = !options.back && left;
    return change(
      { context, fromFeed },
      isForward ? [...history, { lesson: left, context: playContext, fromFeed }] : history,
    );
  }

  function close({ autoplayPaused }: { autoplayPaused?: boolean } = {}) {
    const { card, realLesson, playContext, fromFeed, history } = store.get();
    if (card) closed = { card, realLesson, context: playContext, autoplayPaused, fromFeed, history };
    store.set({
      card: undefined,
      realLesson: undefined,
      playContext: undefined,
      contextRead: undefined,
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

  /**
   * What is loaded stays as it is, playing or paused. `autoplayPaused`: the mini player waits with a next lesson whose
   * countdown stands still.
   */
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
    });
    if (!session?.context) void attachPlayContext(collection?.id);
  }

  return {
    store,
    playSessionCard,
    playSessionByTitle,
    playRealLesson,
    changeLesson,
    close,
    /**
     * Call it when another player takes over, maybe with the same lesson: the closed session must not be restored then.
     */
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
