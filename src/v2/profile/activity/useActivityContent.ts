import { use, useState } from 'react';

import { ProfileContext } from '@/contexts/ProfileContext';
import { useNoteLessons } from '@/hooks/useNoteLessons';
import { useToday } from '@/hooks/useToday';
import { isFinishedLesson } from '@/playback/isFinishedLesson';
import type { ActivityFilter } from '@/v2/profile/tables';
import { dayEntries, isShown, kindsByDay, marksByDay } from './activityEntries';
import { calendarDayOf, type CalendarDay } from './days';
import { searchHits } from './searchHits';
import { useDailyLessonHistory } from './useDailyLessonHistory';
import { useRealActivityDays } from './useRealActivityDays';
import { useRealActivityMonth } from './useRealActivityMonth';
import { useRealActivitySearch } from './useRealActivitySearch';

type Place = { year: number; month: number; day?: number };

const monthOf = (date: Date): Place => {
  const { year, month } = calendarDayOf(date);
  return { year, month };
};

const numberOf = ({ year, month }: Place) => year * 12 + month;

/** The month and day that are shown. A page that is open at the month's end goes on with the new one. */
function usePlace() {
  const thisMonth = monthOf(new Date(useToday()));
  const current = numberOf(thisMonth);
  const [{ place, openedIn }, setState] = useState({ place: thisMonth, openedIn: current });
  const setPlace = (next: Place) => setState({ place: next, openedIn: current });
  if (openedIn !== current) setPlace(numberOf(place) === openedIn && !place.day ? thisMonth : place);
  return {
    place,
    openDay: (date: CalendarDay) => setPlace(date),
    toggleDay: (day: number) => setPlace({ ...place, day: place.day === day ? undefined : day }),
    moveMonth(months: number) {
      const next = new Date(place.year, place.month + months, 1);
      setPlace({ year: next.getFullYear(), month: next.getMonth() });
    },
  };
}

/** What the activity screen shows: the month's days, or what a search finds. */
export function useActivityContent(filter: ActivityFilter, query: string) {
  const { playbackStates, currentProfile } = use(ProfileContext);
  const { place, ...moves } = usePlace();
  const { year, month } = place;
  const isSearching = !!query.trim();
  const selectedDay = isSearching ? undefined : place.day;

  const history = useDailyLessonHistory();
  const overview = useRealActivityMonth(year, month);
  const kinds = kindsByDay(overview.datesByDay);
  const wanted = selectedDay ? [selectedDay] : [...kinds.keys()].sort((one, other) => other - one);
  const details = useRealActivityDays(year, month, wanted);
  const search = useRealActivitySearch(query);

  const shown = { year, month, kinds, lessons: history.byDay };
  const hasSessions = isShown(filter, 'session');
  // Without the list of sessions, those of the days that were written on are still known.
  const hasDetails = filter !== 'session' || history.hasError;
  // A day is shown once all that may stand above it is there, or has failed: nothing pushes it down under the reader.
  const isUnknown = (hasSessions && history.isLoading) || (hasDetails && overview.isLoading);
  const shownAfter = isUnknown ? Infinity : (hasDetails && details.awaited) || 0;
  const entries = dayEntries({ ...shown, filter, selectedDay, loaded: details.days }).filter(
    ({ day }) => day > shownAfter,
  );
  const sources = [overview, details, history];
  const hits = searchHits({
    query,
    filter,
    history: history.list,
    loaded: details.allLoaded,
    result: search.result,
  });
  const notes = isSearching
    ? hits.flatMap((hit) => (hit.kind === 'note' ? hit.note : []))
    : entries.flatMap((entry) => entry.notes);
  const noteLessons = useNoteLessons(notes, history.list);

  return {
    ...moves,
    place,
    noteLessons,
    lessons: history.byDay,
    marks: marksByDay(
      shown,
      (id) => isFinishedLesson(id, playbackStates, currentProfile?.finishedLessons),
      currentProfile?.createdAtDate,
    ),
    days: {
      entries,
      isLoading: isUnknown || (hasDetails && details.isLoading),
      // If only the sessions could not be read, what the member wrote is shown without them.
      hasError: overview.hasError || details.hasError || (history.hasError && !entries.length),
      retry: () => sources.filter(({ hasError }) => hasError).forEach(({ retry }) => retry()),
    },
    search: { ...search, hits },
  };
}
