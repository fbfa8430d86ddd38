/** Made by scripts/make-media.ts together with the files beside it. */
export type MediaFile = { seconds: number; bytes: number; transcript: string };
/**
 * Length, size and spoken text by file name. The test beside it wants the keys to be exactly the
 * mp3 and mp4 files of this folder, `bytes` the exact size and `seconds` within 0.2 of the real
 * length, so a new recording needs its entry changed as well. In a transcript each line begins
 * with minutes and seconds as `[mm:ss.cc]`, with the text right after the bracket and no space
 * between. Times may not fall, and the last must be below `seconds`: steps.mp3 ends at
 * `[01:09.61]`, which is 69.61 and so under 75.
 */
export const mediaFiles = {
  'steps.mp3': {
    seconds: 75,
    bytes: 300304,
    transcript:
      '[00:00.50]Hello, and welcome. Today is about small steps.\n[00:05.92]Think of the longest road you have ever walked.\n[00:09.93]You did not see its end from the door.\n[00:13.57]You saw a corner, a tree, perhaps a bend.\n[00:18.27]Big goals are the same. They hide behind the hill.\n[00:23.34]So we stare at the hill, and stay where we are.\n[00:27.92]Try something kinder. Choose a step you cannot fail.\n[00:33.35]One page. One call. One glass of water.\n[00:38.78]Make it so small that doubt has nothing to say.\n[00:43.25]Then do it at the same hour, in the same place.\n[00:47.88]After a week, nobody will notice. That is fine.\n[00:53.26]After a month, you will notice.\n[00:56.84]After a year, people will call it luck.\n[01:00.91]If you miss a day, do not walk back to the start.\n[01:05.49]Take the next step from where you stand.\n[01:09.61]That is all for today. Go gently, and keep going.',
  },
  'no.mp3': {
    seconds: 40,
    bytes: 160287,
    transcript:
      '[00:00.50]A kind no is still a no.\n[00:03.60]Say it early, while it is small and easy to carry.\n[00:08.13]Begin with thanks. Somebody thought of you.\n[00:12.47]Then say the word itself, once, without a story.\n[00:17.51]Every excuse you add is a door left open.\n[00:21.42]If you can, offer something true: another day, another name.\n[00:27.43]Then let the silence be. It is not yours to fill.\n[00:32.34]A clear no keeps room for what you chose.\n[00:36.28]Today, practise with something small.',
  },
  'hours.mp3': {
    seconds: 30,
    bytes: 120268,
    transcript:
      '[00:00.50]Find three quiet hours this week, and name them.\n[00:05.29]Write them down, like a friend you would not cancel.\n[00:10.01]Leave the phone in another room.\n[00:13.04]Choose one piece of work that matters to you.\n[00:16.83]The first half hour will feel slow. Stay.\n[00:21.33]Somewhere in the second hour, the noise grows thin.\n[00:25.76]Note where you stopped, and come back tomorrow.',
  },
  'hello.mp3': {
    seconds: 15,
    bytes: 60291,
    transcript:
      '[00:00.50]Hello. This one is very short.\n[00:04.22]Put both feet on the floor.\n[00:07.29]Breathe in slowly, and out more slowly still.\n[00:11.53]That was it. You have begun.',
  },
  'unlock.mp3': {
    seconds: 20,
    bytes: 80248,
    transcript:
      '[00:00.50]Welcome to Kelo. You have just made a decision.\n[00:05.01]Most people wait until they feel ready.\n[00:08.81]You can begin before that.\n[00:11.78]Ten minutes a day will turn a life by a few degrees.\n[00:16.18]Give it a year, and you land somewhere else.',
  },
  'wide.mp4': {
    seconds: 20,
    bytes: 298769,
    transcript:
      '[00:00.50]Look at the water for a moment.\n[00:05.50]A wide river never hurries, and it still arrives.\n[00:11.85]Give your day one direction.\n[00:16.74]Then let the rest flow around it.',
  },
  'tall.mp4': {
    seconds: 12,
    bytes: 282783,
    transcript:
      '[00:00.50]Here is one thing to try today.\n[00:04.56]Ask a better question.\n[00:07.87]Then wait three seconds longer than feels easy.',
  },
  'lighthouse.mp4': {
    seconds: 12,
    bytes: 193839,
    transcript:
      '[00:00.50]Say what you offer in seven words.\n[00:04.10]A lighthouse does not explain itself.\n[00:07.93]It says one thing, and ships find home.',
  },
  'village.mp4': {
    seconds: 12,
    bytes: 161523,
    transcript:
      '[00:00.50]An hour before bed, put out one lamp.\n[00:05.18]Then the next one.\n[00:08.55]Sleep likes a house that waits for it.',
  },
  'breath.mp4': {
    seconds: 12,
    bytes: 206789,
    transcript:
      '[00:00.50]Breathe in with the light.\n[00:03.24]And let it sink.\n[00:06.04]In once more, shoulders low.\n[00:10.19]And out.',
  },
} satisfies Record<string, MediaFile>;
/**
 * The exact file names, not just any string. `satisfies` checks every entry against MediaFile but
 * leaves the keys as they are written, where a type annotation of `Record<string, MediaFile>`
 * would widen them to string. A file added to the table joins this union by itself, and one taken
 * out makes code that still names it as a MediaName fail to compile.
 */
export type MediaName = keyof typeof mediaFiles;
