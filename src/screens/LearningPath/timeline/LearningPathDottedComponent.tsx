/*
 * Turns a learning path into groups of cells with a divider between groups, and ends it with the
 * next survey when the path is the member's current one. The rows come from timelineRows, which
 * yields collections or placeholders, so the cells here must cope with an undefined item. Whether
 * a survey follows also decides which cell closes the line. The dots are drawn separately behind
 * the rows and measure themselves.
 */
import { Fragment, use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import type { LearningPathSectionData } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { LearningPath, RawLearningPath } from '@/api/learningPath/types';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { SURVEY_CELL_LP_DESCRIPTION } from '@/defines';
import { useClock } from '@/device/clock/useClock';
import { useOpenSurvey } from '@/hooks/useOpenSurvey';
import { COLORS } from '@/theme/colors';
import { clock } from '@/utils/clock';
import { LearningPathCell } from './LearningPathCell';
import { LearningPathCustomSurveyCell } from './LearningPathCustomSurveyCell';
import { getLearningPathTimeLeftText, isAhead } from './pathTimes';
import { timelineRows } from './timelineRows';

type Props = {
  learningPath: LearningPath | RawLearningPath;
  /** One list of collections for each survey, in the order of the surveys. */
  allCollections?: readonly ContentGroup[][];
  /**
   * Without it, or without a survey in it, the timeline ends at the last collection.
   */
  itemData?: LearningPathSectionData;
  onCellPress?: (collection: ContentGroup) => void;
  hideSurvey?: boolean;
  noDots?: boolean;
  /**
   * Passed on to timelineRows, where it limits the placeholders to the first survey's group as
   * long as allCollections is missing or empty.
   */
  only5Cells?: boolean;
};

const Divider = () => <View style={styles.divider} />;

/** A growth path from its first collection to the next survey, on a dotted line. */
export function LearningPathDottedComponent({
  learningPath,
  allCollections,
  itemData,
  onCellPress,
  hideSurvey = false,
  noDots = false,
  only5Cells,
}: Props) {
  const { currentLearningPath: current } = use(TabsDataContext);
  const groups = timelineRows(learningPath, allCollections, only5Cells);
  // The survey shows only for the current path, and only when the section holds the survey and the
  // current path names its type and id. The check on itemData also lets TypeScript accept it as
  // present for NextSurvey.
  const hasSurvey =
    !hideSurvey &&
    current?.id === learningPath.id &&
    !!itemData?.survey &&
    !!current.nextSurveyType &&
    !!current.nextSurveyId;
  return (
    <View style={styles.rows}>
      {!noDots && <DottedLine />}
      {groups.map((rows, group) => (
        <Fragment key={group}>
          {group > 0 && <Divider />}
          {rows.map((item, index) => {
            // With groups of 2 and 1 rows, hideSurvey closes the line after the second and the
            // third cell. Otherwise only the third can close it, and only if no survey cell
            // follows.
            const endsGroup = index === rows.length - 1;
            return (
              <LearningPathCell
                key={item?.id ?? index}
                item={item}
                onPress={onCellPress}
                isFirstCell={group === 0 && index === 0}
                isLastCell={endsGroup && (hideSurvey || (group === groups.length - 1 && !hasSurvey))}
                noDots={noDots}
              />
            );
          })}
        </Fragment>
      ))}
      {hasSurvey && (
        <>
          <Divider />
          <NextSurvey itemData={itemData} />
        </>
      )}
    </View>
  );
}

function NextSurvey({ itemData }: { itemData: LearningPathSectionData }) {
  const { showToast } = use(ToastContext);
  const openSurvey = useOpenSurvey('learningPath');
  const { survey, nextSurveyDate, nextSurveyStatus } = itemData;
  // One value drives both label and lock: three days ahead the button reads "Opens in 3 days" and
  // is disabled. Once the date has passed, or if there is none, this is undefined and the button
  // works.
  const opens = useClock(() =>
    isAhead(nextSurveyDate)
      ? getLearningPathTimeLeftText(new Date(nextSurveyDate!).getTime(), clock.now())
      : undefined,
  );
  const start = nextSurveyStatus === 'notStarted' ? 'Start survey' : 'Resume survey';
  return (
    <LearningPathCustomSurveyCell
      title="Next survey"
      description={SURVEY_CELL_LP_DESCRIPTION}
      buttonLabel={opens ? `Opens ${opens}` : start}
      isDisabled={!!opens}
      nextSurveyStatus={nextSurveyStatus}
      onPress={() => {
        if (!openSurvey(survey)) showToast('Something went wrong. Please try again later.');
      }}
    />
  );
}

/** Behind the bullets, as long as the list turned out to be. */
function DottedLine() {
  // Zero until the first layout, which keeps the Svg from being drawn without a height. At a
  // height of 100 the line runs from 4 to 96, so its round caps of 2.5 stay inside the view.
  const [height, setHeight] = useState(0);
  return (
    <View
      aria-hidden
      style={styles.line}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {height > 0 && (
        <Svg width={14} height={height}>
          <Line
            x1={7}
            x2={7}
            y1={4}
            y2={height - 4}
            stroke={COLORS.greyV2}
            strokeWidth={5}
            strokeDasharray="2 10"
            strokeLinecap="round"
          />
        </Svg>
      )}
    </View>
  );
}

/**
 * The line is positioned absolutely, so it stretches with the rows without adding to their height.
 * The divider's margin of 22 clears the line's 14.
 */
const styles = StyleSheet.create({
  rows: { gap: 8 },
  line: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 14 },
  divider: {
    height: StyleSheet.hairlineWidth,
    marginVertical: 8,
    marginLeft: 22,
    backgroundColor: COLORS.greys.prettyDark,
  },
});
