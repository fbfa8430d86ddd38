/*
 * Joins two separate reads in one list: the upcoming sessions feed the header, the past ones fill
 * the rows page by page. Which session is today's is worked out while rendering, from the upcoming
 * read and the current day. Either read can fail by itself, and which one did decides where the
 * player is offered another try.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { getCurrentDailyLessonAndUpcomingDailyLessons } from '@/api/appData/dailyLessons';
import { getUpcomingLessons } from '@/api/lessons';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { LessonRow } from '@/components/lessons/LessonRow';
import { ContentItemsList } from '@/components/lists/ContentItemsList';
import { pastLessonsEmptyStateData } from '@/components/states/emptyStates';
import { FailedCell } from '@/components/states/FailedCell';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { useLoad } from '@/hooks/useLoad';
import { useOnNewDay } from '@/hooks/useOnNewDay';
import { useToday } from '@/hooks/useToday';
import { COLORS } from '@/theme/colors';
import { PastDailyLessonsHeader } from './PastDailyLessonsHeader';
import { usePastDailyLessons } from './usePastDailyLessons';

/** The daily sessions: today's, those to come, and all that were. */
export default function DailyKelo() {
  const { tabsData } = use(TabsDataContext);
  // Undefined as long as the tab data holds no such collection. The past rows are drawn even so,
  // but the header leaves today's session out without it.
  const collection = tabsData.todaysPicks?.list?.find(({ subType }) => subType === 'dailyKelo');
  const upcoming = useLoad('upcoming', getUpcomingLessons);
  const { items, isLoadingFirst, isLoading, hasFailed, hasMore, loadMore } = usePastDailyLessons();
  const { dailyLesson, lessons } = getCurrentDailyLessonAndUpcomingDailyLessons(upcoming.data, useToday());
  // The line above sorts the sessions again when the day changes, but only among those already
  // read; this fetches the list anew.
  useOnNewDay(upcoming.retry);

  // Serves the failed cell of the list. When both reads have failed the header gets no retry of
  // its own, so this one starts the two together. An upcoming read that succeeded or is still
  // running is left alone.
  function retry() {
    void loadMore();
    if (upcoming.state === 'failed') upcoming.retry();
  }

  return (
    <ProjectScreenContainer title="Daily Kelo" hasSimpleBack navBackgroundColor={COLORS.utility.dailyKelo}>
      <ContentItemsList
        data={items}
        renderItem={(lesson) => (
          <View style={styles.row}>
            <LessonRow lesson={lesson} group={collection} context="past-daily-lessons" />
          </View>
        )}
        isInitializing={isLoadingFirst || isLoading}
        emptyStateData={pastLessonsEmptyStateData}
        failed={hasFailed && <FailedCell what="your past lessons" onRetry={retry} />}
        canLoadMore={hasMore}
        onLoadMore={loadMore}
        ListHeaderComponent={
          <PastDailyLessonsHeader
            isLoading={upcoming.state === 'loading'}
            // If the past sessions could not be read either, the list says so already, and offers to try again.
            onRetry={upcoming.state === 'failed' && !hasFailed ? upcoming.retry : undefined}
            dailyLesson={dailyLesson}
            futureDailyLessons={lessons}
            collection={collection}
          />
        }
      />
    </ProjectScreenContainer>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 16, paddingVertical: 10 } });
