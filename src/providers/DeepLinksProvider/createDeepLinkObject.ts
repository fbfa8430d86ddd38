/** "branch": the link service; "deeplink": the application's own scheme; "notification": a tapped push. */
export type DeepLinkSource = 'branch' | 'deeplink' | 'notification';

export type DeepLinkObject = {
  source: DeepLinkSource;
  clickTimestamp?: unknown;
  campaign?: unknown;
  openContent?: unknown;
  openSurvey?: unknown;
  openLink?: unknown;
  openShort?: unknown;
  author?: unknown;
};

const PARAMETERS = {
  campaign: 'campaign',
  openContent: 'open_content',
  openSurvey: 'open_survey',
  openLink: 'open_link',
  openShort: 'open_short',
  author: 'author',
} as const;

/** What we know of a link, as it came: nothing here has been checked. */
export function createDeepLinkObject(
  source: DeepLinkSource,
  parameters: Record<string, unknown> = {},
): DeepLinkObject {
  const clickTimestamp = parameters['+click_timestamp'];
  const found = Object.entries(PARAMETERS)
    // Branch puts "$" in front of the names that were set when the link was made.
    .map(([field, name]) => [field, parameters[`$${name}`] || parameters[name]])
    .filter(([, value]) => value);
  return { source, ...(!!clickTimestamp && { clickTimestamp }), ...Object.fromEntries(found) };
}
