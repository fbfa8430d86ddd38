/*
 * Holds the demo's comments as short seeds and turns those of one post into timed records. The
 * table is keyed by post id, and commentRecords derives everything else from a comment's position
 * in its list: its id, its time and the times of its replies. The caller supplies the time span,
 * so the same seeds fit a post of any age. Likes by the demo member come back as a separate list
 * of comment ids beside the records.
 */
import type { CommentRecord } from '../../social/records';

/** Who wrote what; newest first. */
export type CommentSeed = {
  /**
   * A full user id, or just the digits of one: say turns '07' into 'user-07'.
   */
  by: string;
  text: string;
  /** Replies, oldest first. */
  replies?: [by: string, text: string][];
  /**
   * Starting counts per reaction, stored as baseReactions. Replies have no place for them in their
   * tuples.
   */
  reactions?: Record<string, number>;
  /**
   * Gives the record an editedAt shortly after its creation.
   */
  isEdited?: boolean;
  /**
   * The record is still written, text included, and only carries the flag. Its replies would be
   * written too.
   */
  isDeleted?: boolean;
  /**
   * Does not touch the record or its counts; the comment's id is added to the likedByNora list
   * that commentRecords returns.
   */
  likedByNora?: boolean;
};

/**
 * Only ids that begin with a digit get the prefix, so 'author-maya' and 'member-established' pass
 * unchanged. The options are spread last and would win over the first two arguments.
 */
const say = (by: string, text: string, more: Partial<CommentSeed> = {}): CommentSeed => ({
  by: /^\d/.test(by) ? `user-${by}` : by,
  text,
  ...more,
});

/**
 * The keys have to equal post ids. Order matters twice: the first entry is the newest, and its
 * place gives the id, so a comment inserted at the top of a list renumbers all the ones below it.
 * One person may appear several times, as '01' does in the first list, because ids do not depend
 * on the author.
 */
export const comments: Record<string, CommentSeed[]> = {
  'post-thread': [
    say(
      'user-jonas',
      'Pretending that I read on the train. I look out of the window now, and it is glorious.',
    ),
    say('user-ana', 'Answering messages in bed.', {
      replies: [
        ['user-07', 'Where does your phone sleep?'],
        ['user-ana', 'In the hall, in a shoe.'],
        ['user-12', 'A shoe!'],
        ['user-ana', 'So that I think of a walk first.'],
        ['user-03', 'I prescribe the shoe.'],
        ['user-jonas', 'Mine is too loud for a shoe. Boot?'],
        ['user-07', 'Trying the boot tonight.'],
      ],
    }),
    say('author-maya', 'Explaining my silences. People wait more kindly than we think.', {
      reactions: { like: 31 },
    }),
    say('member-established', 'Saying yes to Thursdays. My evenings have a middle again.', {
      reactions: { like: 6 },
    }),
    say(
      '05',
      'Apologising to my cello teacher before I play a single note. (She asked me to add: it works.)',
      {
        isEdited: true,
      },
    ),
    say('04', 'The third alarm. I bake at three in the morning; the first one is brave enough.', {
      reactions: { like: 14, love: 5, fire: 3 },
    }),
    say('01', 'Finishing books that I do not like.'),
    say('02', 'Checking the news before the children are awake.'),
    say('06', 'Comparing my kilometres with my brother’s.'),
    say('08', 'Ironing. All of it.'),
    say('09', 'Marking homework on Sundays. Mondays have to deserve it.'),
    say('10', 'The fourth coffee.'),
    say('11', 'Lists with more than seven things on them.'),
    say('13', 'Sitting through meetings without knitting.'),
    say('14', 'Working with my phone in my back pocket. It cost me two phones and a table leg.'),
    say('15', 'Calling it "only a nap".'),
    say('16', 'Opening on Mondays. Nobody noticed for three weeks.'),
    say('17', 'Reading comments. Except these.'),
    say('18', 'Rounding my savings up in conversations.'),
    say('03', 'Slouching. Mostly.'),
    say('07', 'Fighting the moss. We live together now.'),
    say('12', 'Telling people what I used to be.'),
    say('user-aiko', 'Waiting until I have something clever to say.'),
    say('01', 'Also: boats on credit.'),
    say('user-long', 'Signing with my whole name.'),
  ],
  'post-today': [
    say('user-ana', 'The part about the corner and the tree. I have been staring at the hill for a year.', {
      reactions: { like: 9 },
      replies: [
        ['user-jonas', 'What is your first corner?'],
        ['user-ana', 'Opening the letter from the bank. Today, at four.'],
      ],
    }),
    say('02', 'One glass of water it is. Anything more would be a project.', {
      replies: [['03', 'I approve of the glass.']],
    }),
    say('author-maya', 'If the step feels silly, it is the right size.', {
      likedByNora: true,
      reactions: { like: 22 },
    }),
    say(
      '09',
      'I tried it with my class this morning: everybody chose one thing so small that they laughed about it. One boy is going to sharpen a single pencil every day. One girl will say good morning to the caretaker. Somebody wants to read half a page, but which half, and then they argued about halves for ten minutes, and I let them, because it was the best mathematics lesson of the week. I have promised to put my chalk back into the box.',
    ),
    say('user-nameless', 'Same hour, same place. That was the missing piece for me.'),
    say('06', 'Shoes beside the door. That is the whole plan.', { reactions: { like: 4 } }),
    say('17', 'Listened twice, walked home the long way.'),
    say('11', 'Removed it, too hasty.', { isDeleted: true }),
    say('15', 'After a night shift, "go gently" is exactly the right speed.'),
  ],
  'post-yesterday': [
    say('user-jonas', 'I said no to a committee, and nobody died.', { reactions: { like: 17 } }),
    say('16', '"Every excuse is a door left open." That one is on my till now.'),
    say('user-ana', 'Does it count if I said it to a cake?'),
    say('13', 'Declined a meeting. Finished a sleeve.'),
    say('08', 'At seventy I finally learn it. Send it to your children.'),
  ],
  'post-daily-3': [
    say('18', 'My grandmother’s sentence was "money leaves through the window". I have very good windows.'),
    say('02', 'We whispered about it. Now I talk about pocket money aloud.'),
    say('07', 'Listened while repotting. Recommended.'),
  ],
  'post-daily-4': [
    say('15', 'Stormy, with clearings.'),
    say('user-ana', '"Do not make plans in a storm." Noted, underlined.'),
  ],
  'post-daily-5': [say('10', 'Forty-three tabs. I closed forty.')],
  'post-daily-6': [
    say('04', 'Bakers drink first and talk later.'),
    say('03', 'Physiotherapists everywhere are nodding.'),
    say('06', 'It was not hunger. It was Tuesday, and thirst.'),
  ],
  'post-daily-8': [
    say('11', 'My savings are so dull that I forgot the password.'),
    say('18', 'The best compliment a portfolio can get.'),
  ],
  'post-daily-9': [say('09', 'Lay down on the classroom floor after school. Ten out of ten.')],
  'post-own-three': [
    say('user-jonas', 'The second one looks like the cover of a book that I would buy.'),
    say('07', 'Is that the path behind the mill?'),
  ],
  'post-long': [
    say('author-maya', 'Thank you for writing down the middle, too. Most people only tell us the end.', {
      reactions: { like: 12 },
    }),
    say('member-established', 'I read this twice. The bit about the bakery made me ring my father.'),
    say('12', 'Same age, same fright, same relief.'),
  ],
  'post-mention': [say('author-maya', 'You did the breathing, I only counted.')],
  'post-video-1': [say('13', 'Knitted half a scarf to this.')],
  'post-brand': [say('01', 'Finally, the sleep timer!'), say('05', 'And the biscuits?')],
  'post-more-3': [say('14', 'Sand it, oil it, love it.')],
  'post-more-6': [
    say('user-jonas', 'Good luck! Stand on both feet.'),
    say('18', 'Tell them the number, then drink your tea.'),
  ],
};

const hour = 3600_000;

/** The records of a post's comments, none of them later than `latest`. */
export function commentRecords(postId: string, latest: number, openedAt: number) {
  const records: Record<string, CommentRecord> = {};
  const likedByNora: string[] = [];
  // A post without an entry yields no records and no likes instead of an error.
  const list = comments[postId] ?? [];
  // Spreads the comments evenly between the post and `latest`, so that no reply is older than its comment.
  const step = (latest - openedAt) / (list.length + 2);
  list.forEach(({ by, text, replies = [], reactions, isEdited, isDeleted, likedByNora: liked }, index) => {
    // Only the first 'post' is replaced, so the third comment of 'post-thread' becomes
    // 'comment-thread-3'. The 'no-session-today' scenario finds comments by this prefix.
    const id = `${postId.replace('post', 'comment')}-${index + 1}`;
    // Counts back from `latest`. With 9 comments and 110 minutes, a step is 110 / 11 = 10 minutes:
    // the first comment lies 10 minutes before `latest`, the ninth 90 minutes before it and so 20
    // minutes after the post. The 2 added to the length keeps that distance from the opening.
    const createdAt = Math.round(latest - (index + 1) * step);
    // An edit comes half a step after the comment, at most 15 minutes, so it falls before the next
    // newer comment and before `latest`.
    records[id] = {
      userId: by,
      postId,
      text,
      createdAt,
      editedAt: isEdited ? createdAt + Math.min(step / 2, hour / 4) : undefined,
      isDeleted,
      baseReactions: reactions,
    };
    // Collected here because the record has no field that says who reacted.
    if (liked) likedByNora.push(id);
    // Replies share one step, or one hour if the step is longer, divided by their number plus one.
    // Seven replies in a full hour are 7.5 minutes apart and end after 52.5 minutes, so they stay
    // in order and finish before the next newer comment begins.
    replies.forEach(([author, answer], place) => {
      // Replies go into the same map as comments and are told apart by parentId. Calling say with
      // an empty text reuses its rule for short ids, since reply tuples hold the author as
      // written.
      records[`${id}-reply-${place + 1}`] = {
        userId: say(author, '').by,
        postId,
        parentId: id,
        text: answer,
        createdAt: Math.round(createdAt + ((place + 1) * Math.min(step, hour)) / (replies.length + 1)),
      };
    });
  });
  return { records, likedByNora };
}
