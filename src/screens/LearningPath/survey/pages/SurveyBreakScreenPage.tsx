/*
 * Shows a page's text, with a button to go on. An image decides the layout: with one the head
 * fills a fixed area, without one it scrolls and the button is pulled up over its end, which is
 * why the scrolled content has padding below.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { SurveyPage } from '@/api/surveys/types';
import { pageLayoutOf } from '@/screens/LearningPath/survey/pageLayout';
import { replaceKeysOf } from '@/screens/LearningPath/survey/questionText';
import { SurveyItemTitleDescription } from '@/screens/LearningPath/survey/SurveyItemTitleDescription';
import { SurveyPageFooter } from '@/screens/LearningPath/survey/SurveyPageFooter';
import { pageStyles } from './pageStyles';

type Props = { page: Extract<SurveyPage, { type: 'breakScreen' }>; onActionPress: () => void };

/** A page that says something and asks nothing. */
export function SurveyBreakScreenPage({ page, onActionPress }: Props) {
  // `key` is taken out because React would read it from the spread as the element's own key.
  // `text` leaves the rest, too, and goes in as `title`.
  const { text, callToActionButton, key: _, ...data } = page.data;
  const head = (
    <SurveyItemTitleDescription
      {...data}
      title={text}
      headerLayout={pageLayoutOf(page).item}
      replaceKeys={replaceKeysOf(page)}
    />
  );
  return (
    <View style={pageStyles.page}>
      {data.imageUrl ? (
        <View style={pageStyles.content}>{head}</View>
      ) : (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scrolled}>
          {head}
        </ScrollView>
      )}
      <SurveyPageFooter button={callToActionButton} onPress={onActionPress} hasMarginTop={!data.imageUrl} />
    </View>
  );
}

const styles = StyleSheet.create({ scrolled: { paddingBottom: 48 } });
