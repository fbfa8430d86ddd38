/*
 * Asks the backend for the tabs, for one section's longer list or for fresh sections, and passes
 * what comes back through the parsers. In each reader a project error is returned before the
 * answer is read. Signed addresses travel beside the content and go to the caller's receiver, not
 * into the result.
 */
import { executeCloudFunction } from '@/api';
import { reader } from '@/api/reader';
import { parseSignedUrls } from '@/api/signedUrls/parser';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { readSurveys } from '@/api/surveys/surveyAnswers';
import { SHORT_VERSION } from '@/constants';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { parseAppConfiguration, parseAppSection, parseAppSections } from './parser';
import type { AppConfiguration, TabSection } from './types';

type AppDataAnswer = { configuration?: unknown; preSignedUrls?: unknown };

/** The tabs of the older interface. */
export const getAppData = reader(
  '[APP-DATA] Error at getTabsData:',
  { tabs: {} },
  async (receiveUrls?: SignedUrlReceiver): Promise<AppConfiguration | ProjectError> => {
    const { answer, withAnswers } = await readSurveys(() =>
      executeCloudFunction<AppDataAnswer>('getAppData', { version: SHORT_VERSION }),
    );
    if (isProjectError(answer)) return answer;
    // The receiver is called before the layout is parsed, so it gets the addresses even if the
    // parser then refuses the tabs.
    receiveUrls?.(parseSignedUrls(answer?.preSignedUrls), 'getAppData');
    return parseAppConfiguration(answer?.configuration, withAnswers);
  },
);

/** The section's whole list, page by page: send the section with the `pagination` of the last answer. */
export const getSeeAllData = reader(
  'Error at getSeeAllData',
  undefined,
  async (section: TabSection, receiveUrls?: SignedUrlReceiver) => {
    const answer = await executeCloudFunction('getSeeAllData', { version: SHORT_VERSION, section });
    if (isProjectError(answer)) return answer;
    receiveUrls?.(parseSignedUrls(answer?.preSignedUrls), 'getSeeAllData');
    // No position or context is passed: a section without a `sortIndex` stays without one, and one
    // marked `removeFromSale` gives undefined.
    return parseAppSection(answer?.data);
  },
);

/** Fresh copies of sections. */
export const getSectionsData = reader(
  'Error at getSectionsData',
  [],
  async (sections: readonly TabSection[]): Promise<TabSection[] | ProjectError> => {
    const answer = await executeCloudFunction<{ data?: TabSection[] }>('getSectionsData', {
      version: SHORT_VERSION,
      sections,
    });
    // Sections that are dropped make the result shorter than the request, so match them by key,
    // not by index. A missing `sortIndex` is filled with the place in this answer, not in the tab.
    return isProjectError(answer) ? answer : parseAppSections(answer?.data);
  },
);
