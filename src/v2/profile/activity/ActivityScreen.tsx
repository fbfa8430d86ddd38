/*
 * Shows one list in two modes: the days of a month under a calendar, or search hits once the query
 * holds more than spaces. `useActivityContent` takes the filter and the query and supplies both
 * modes, along with the calendar's place and moves. Rows, loading, error and retry are all taken
 * from the same mode, so they fit together. Opening the day of a hit clears the search and so
 * leads back to the calendar.
 */
import { useDeferredValue, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, View } from 'react-native';

import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import { BalancedText } from '@/device/text/BalancedText';
import { useStableHandlers } from '@/hooks/useStableHandlers';
import { FilterChips } from '@/v2/components/FilterChips';
import { PageFrame } from '@/v2/components/PageFrame';
import { usePlayLesson } from '@/v2/lib/usePlayLesson';
import { AC_FILTERS, type ActivityFilter } from '@/v2/profile/tables';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import type { DayEntry } from './activityEntries';
import { DayRow } from './DayRow';
import { dayKeyOf, type CalendarDay } from './days';
import { ErrorLine } from './ErrorLine';
import { HitRow } from './HitRow';
import { FILTER_FILLS } from './kindLooks';
import { MonthCalendar } from './MonthCalendar';
import { SearchBox } from './SearchBox';
import type { ActivitySearchHit } from './searchHits';
import { useActivityContent } from './useActivityContent';

type Props = { onBack: () => void; initialFilter?: ActivityFilter; onPlaySession: PlaySessionByTitle };

const filterWords: Record<ActivityFilter, string> = {
  all: 'activity',
  journal: 'journal entries',
  reflection: 'reflections',
  note: 'notes',
  session: 'sessions',
};

/** Journal entries are searched only in the months that the member has opened here. Others may match as well. */
const ONLY_OPENED = ' Of your journal, only the months you opened here were searched.';
const hasJournal: Partial<Record<ActivityFilter, true>> = { all: true, journal: true };

/**
 * The field `key` tells a hit from a day, here and in `renderItem`, so a `DayEntry` must not gain
 * a field of that name.
 */
const keyOf = (row: DayEntry | ActivitySearchHit) => ('key' in row ? row.key : String(row.day));

/** What the member heard and wrote, by month, with a search over all of it. */
export default function ActivityScreen({ onBack, initialFilter = 'all', onPlaySession }: Props) {
  const styles = useStyles();
  const list = useRef<FlatList<DayEntry | ActivitySearchHit>>(null);
  // The chosen filter is stored with the `initialFilter` it was chosen under. After picking 'note'
  // under 'all', a change of the prop to 'journal' breaks the match, and 'journal' applies at once
  // without an effect.
  const [chosen, setChosen] = useState({ filter: initialFilter, initialFilter });
  const filter = chosen.initialFilter === initialFilter ? chosen.filter : initialFilter;
  const [typed, setTyped] = useState('');
  // The field keeps up with the typing, the list follows when there is time.
  const query = useDeferredValue(typed);
  // Taken from the deferred query, so the calendar gives way together with the rows and not at the
  // first keystroke.
  const isSearching = !!query.trim();
  const { place, marks, lessons, noteLessons, days, search, ...moves } = useActivityContent(filter, query);

  // `DayRow` is memoised and skips a render only while its props stay identical, so the handlers
  // for rows pass through `useStableHandlers`.
  const rowHandlers = useStableHandlers(usePlayLesson(onPlaySession));
  const { openDay } = useStableHandlers({
    openDay(date: CalendarDay) {
      // The search has to end for the calendar and its days to be shown. The scroll to the top
      // then brings the calendar into view, since it sits in the list's header.
      setTyped('');
      moves.openDay(date);
      list.current?.scrollToOffset({ offset: 0, animated: true });
    },
  });

  const { isLoading, hasError, retry } = isSearching ? search : days;
  const rows = isSearching ? search.hits : days.entries;
  // Under the filter 'note', a search for sleep gives 'No notes match “sleep”.'; under 'journal'
  // or 'all' the sentence about opened months follows.
  const emptyText = isSearching
    ? `No ${filterWords[filter]} match “${query}”.${hasJournal[filter] ? ONLY_OPENED : ''}`
    : `Nothing logged ${place.day ? 'on this day' : 'this month yet'}.`;

  // While searching it stands in the header, otherwise in the footer, below the days already
  // there.
  const spinner = isLoading && (
    <ActivityIndicator aria-label="Loading" color={COLORS_V2.blue} style={styles.spinner} />
  );
  // The error waits until loading is over, so it disappears during a retry. The empty text needs
  // an answer without an error, or it would claim that nothing exists before that is known.
  const status = (
    <>
      {hasError && !isLoading && (
        <ErrorLine text="Couldn’t load activity." retryLabel="Retry loading activity" onRetry={retry} />
      )}
      {isSearching && spinner}
      {!isLoading && !hasError && !rows.length && (
        <BalancedText style={styles.empty}>{emptyText}</BalancedText>
      )}
    </>
  );

  // The header is passed as an element, not as an inline component, which would be a new type at
  // each render and remount the search box, losing its focus. A hit without a date gets no lesson,
  // as there is no day to look up.
  return (
    <PageFrame title="Your activity" onBack={onBack} bar="over" kind="activity">
      {(scroll) => (
        <FlatList
          {...scroll}
          ref={list}
          data={rows}
          keyExtractor={keyOf}
          keyboardDismissMode="on-drag"
          initialNumToRender={5}
          maxToRenderPerBatch={4}
          windowSize={9}
          ListHeaderComponent={
            <View style={styles.head}>
              <SearchBox query={typed} onChange={setTyped} />
              {!isSearching && (
                <MonthCalendar
                  year={place.year}
                  month={place.month}
                  marks={marks}
                  selectedDay={place.day}
                  onSelectDay={moves.toggleDay}
                  onMove={moves.moveMonth}
                />
              )}
              <FilterChips
                chips={AC_FILTERS}
                selected={filter}
                onSelect={(key) => setChosen({ filter: key, initialFilter })}
                fills={FILTER_FILLS}
                inset={16}
                isWhole
              />
              {status}
            </View>
          }
          // Further days appear below those that are there.
          ListFooterComponent={isSearching ? undefined : <>{spinner}</>}
          renderItem={({ item }) =>
            'key' in item ? (
              <HitRow
                hit={item}
                lesson={item.date && lessons.get(dayKeyOf(item.date.year, item.date.month, item.date.day))}
                noteLessons={noteLessons}
                onOpenDay={openDay}
                {...rowHandlers}
              />
            ) : (
              <DayRow entry={item} noteLessons={noteLessons} {...rowHandlers} />
            )
          }
        />
      )}
    </PageFrame>
  );
}

const useStyles = themed(({ palette }) => ({
  head: { gap: 16 },
  spinner: { marginTop: 28 },
  empty: {
    marginTop: 28,
    paddingHorizontal: 32,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
    color: palette.acEmpty,
  },
}));
