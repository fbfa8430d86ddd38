import * as screens from './shellScreens';

/** Where members go from the feed, in the order in which they may. "Play Now" then waits for the sound alone. */
export const nextScreens = [
  screens.PlayerScreen,
  screens.ProfileFlow,
  screens.PathsScreen,
  screens.MentorsScreen,
  screens.JournalScreen,
  screens.NetworkScreen,
  screens.StreakDrawerScreen,
  screens.CourseDetailScreen,
  screens.DiagnosticSurveyScreen,
  screens.DiagnosticResultsScreen,
  screens.ReflectionsFeedScreen,
];
