/** What a member is told of a video that can't be played: the first row whose words are in the player's own text. */
const TEXTS = [
  {
    words: ['network', 'connection', 'timeout'],
    title: 'Connection Error',
    message: 'Unable to connect to the video. Please check your internet connection and try again.',
  },
  {
    words: ['corrupt', 'invalid', 'format'],
    title: 'File Error',
    message:
      'This video file appears to be corrupted or in an unsupported format. Please try downloading the lesson again.',
  },
  {
    words: ['server', 'not found', 'unavailable'],
    title: 'Content Unavailable',
    message:
      'This video is currently unavailable. Please try again later or contact support if the problem persists.',
  },
  {
    words: ['permission', 'access', 'denied'],
    title: 'Access Denied',
    message:
      "You don't have permission to access this content. Please contact support if you should have it.",
  },
];

const OTHER = {
  title: 'Video Player Error',
  message:
    'The video failed to load. This could be due to a network issue, file problem, or temporary server error.',
};

export const videoErrorTexts = (text: string) =>
  TEXTS.find(({ words }) => words.some((word) => text.includes(word))) ?? OTHER;
