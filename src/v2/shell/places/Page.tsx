/*
 * Ties each place that fills the screen to its lazy screen and to the component that draws it. The
 * keys of `pageScreens` are the source: the `PagePlace` type and the `isPage` check both follow
 * from them.
 */
import type { ReactElement } from 'react';

import type { Place } from '@/contexts/ShellContext';
import * as screens from '@/v2/shell/shellScreens';
import type { Shell } from '@/v2/shell/useShell';
import { ProfilePlace } from './ProfilePlace';
import { ReflectionsPlace } from './ReflectionsPlace';
import { ReportPlace } from './ReportPlace';
import { SurveyPlace } from './SurveyPlace';

/** The places that take the whole screen. The others are drawn by `Home` and `V2AppShellInner`. */
export const pageScreens = {
  profile: screens.ProfileFlow,
  reflections: screens.ReflectionsFeedScreen,
  report: screens.DiagnosticResultsScreen,
  survey: screens.DiagnosticSurveyScreen,
} satisfies Record<Exclude<Place['at'], 'course' | 'drawer' | 'video'>, unknown>;
/**
 * Only the members of `Place` whose `at` is a key above, so each keeps its own fields, such as the
 * profile's `target`.
 */
export type PagePlace = Extract<Place, { at: keyof typeof pageScreens }>;

/**
 * Checks the key at run time and narrows the type with it: a `course` or a `video` gives false.
 */
export const isPage = (place: Place): place is PagePlace => place.at in pageScreens;

/** All but the profile cover a tablet's sidebar, too. */
export const isWide = (page?: PagePlace) => !!page && page.at !== 'profile';

/**
 * The switch has no default: under strict type checks, a new kind of page without a case is an
 * error, because the function must return an element.
 */
export function Page({ shell, place }: { shell: Shell; place: PagePlace }): ReactElement {
  switch (place.at) {
    case 'profile':
      return <ProfilePlace shell={shell} target={place.target} />;
    case 'reflections':
      return <ReflectionsPlace shell={shell} request={place.request} />;
    case 'report':
      return <ReportPlace shell={shell} />;
    case 'survey':
      return <SurveyPlace shell={shell} />;
  }
}
