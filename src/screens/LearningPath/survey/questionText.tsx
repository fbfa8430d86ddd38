import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle } from 'react-native';

import type { Profile } from '@/api/profile/types';
import type { SurveyPage } from '@/api/surveys/types';
import { FIREBASE_NEWLINE_STRING_DOUBLE_REPLACEMENT } from '@/defines';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

export type ReplaceKeys = Record<string, unknown>;

/** The values for a page's placeholders. Some surveys keep them on the page itself, others in its data. */
export const replaceKeysOf = ({ data, replaceKeys }: SurveyPage): ReplaceKeys => ({
  ...((data as { replaceKeys?: ReplaceKeys } | undefined)?.replaceKeys ?? {}),
  ...((replaceKeys as ReplaceKeys | undefined) ?? {}),
});

/** Fills `{{{firstName}}}` and its like: by the member's profile, else by the page. */
export function processReplaceKeysFromText(
  text?: string | null,
  profile?: Profile,
  replaceKeys?: ReplaceKeys,
): string | undefined {
  const known = profile as ReplaceKeys | undefined;
  return text?.replace(/\{\{\{(.+?)\}\}\}/g, (_, key: string) =>
    String(known?.[key] || replaceKeys?.[key] || ''),
  );
}

/** The database holds a line break as a backslash and an "n". */
export const withLineBreaks = (text?: string | null) =>
  text?.replaceAll('\\n', FIREBASE_NEWLINE_STRING_DOUBLE_REPLACEMENT);

function highlight(text: string, part: string | null | undefined, style: TextStyle): ReactNode {
  const at = part ? text.indexOf(part) : -1;
  if (!part || at < 0) return text;
  return (
    <>
      {text.slice(0, at)}
      <Text style={style}>{part}</Text>
      {text.slice(at + part.length)}
    </>
  );
}

/** A title with one part in the accent colour. */
export const customQuestionTextRenderer = (text: string, highlighted?: string | null) =>
  highlight(text, highlighted, surveyText.accent);

/** The same for the smaller texts, where the part is bold, too. */
export const customQuestionPresentationTextRenderer = (text: string, highlighted?: string | null) =>
  highlight(text, highlighted, surveyText.boldAccent);

const description = font.paragraphSpacedOut;

/** The survey's texts. */
export const surveyText = StyleSheet.create({
  title: { ...font.h2Bold, lineHeight: 32, color: COLORS.white },
  question: { ...font.h4SpacedOut, lineHeight: 24, color: COLORS.white },
  description: { ...description, color: COLORS.greys.medium },
  whiteDescription: { ...description, color: COLORS.white },
  footer: { ...font.smallBoldSpacedOut, color: COLORS.greys.medium },
  accent: { color: COLORS.blues.primary2 },
  boldAccent: { ...font.paragraphBoldSpacedOut, color: COLORS.blues.primary2 },
  centred: { textAlign: 'center' },
});
