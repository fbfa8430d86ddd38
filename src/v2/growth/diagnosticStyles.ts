import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** The look of the diagnostic card's two faces. */
export const useDiagnosticStyles = themed(({ palette, tokens, bucket }) => {
  const isCompact = bucket === 'compact';
  const padding = { paddingVertical: isCompact ? 22 : 28, paddingHorizontal: tokens.cardPad };
  return {
    start: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', ...padding },
    results: { flexGrow: 1, justifyContent: 'center', ...padding },
    kicker: {
      fontFamily: FONT_FAMILY_V2.bold,
      fontSize: 12,
      letterSpacing: 1.3,
      textAlign: 'center',
      color: palette.profileDiagKicker,
    },
    startKicker: { marginTop: 26 },
    title: {
      marginTop: 8,
      fontFamily: FONT_FAMILY_V2.bold,
      fontSize: isCompact ? 21 : 24,
      letterSpacing: -0.3,
      textAlign: 'center',
      color: palette.profileDiagTitle,
    },
    description: {
      maxWidth: 300,
      marginTop: 12,
      marginBottom: 28,
      fontFamily: FONT_FAMILY_V2.regular,
      fontSize: 15,
      lineHeight: 22,
      textAlign: 'center',
      color: palette.profileDiagDesc,
    },
    track: {
      width: '100%',
      maxWidth: 280,
      height: 8,
      marginBottom: 28,
      borderRadius: 4,
      overflow: 'hidden',
      backgroundColor: palette.profileDiagBorder,
    },
    fill: { height: '100%', borderRadius: 4, backgroundColor: '#5BBDF8' },
    taken: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 16 },
    takenCount: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.profileDiagMeta },
    radar: { marginTop: isCompact ? 10 : 16, alignItems: 'center' },
    hint: {
      marginTop: 2,
      fontFamily: FONT_FAMILY_V2.medium,
      fontSize: 12.5,
      color: palette.profileDiagHint,
    },
    overall: {
      flexDirection: 'row',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      marginTop: isCompact ? 12 : 18,
      paddingBottom: 10,
      borderBottomWidth: 1,
      borderBottomColor: palette.profileDiagLegendDivider,
    },
    overallLabel: {
      fontFamily: FONT_FAMILY_V2.bold,
      fontSize: 12,
      letterSpacing: 1,
      textTransform: 'uppercase',
      color: palette.profileDiagLegendLabel,
    },
    overallValue: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 22, color: palette.profileDiagLegendValue },
    of: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.profileDiagMeta },
    legend: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      rowGap: 10,
      marginTop: 12,
      marginBottom: isCompact ? 16 : 22,
    },
    entry: { width: '47%', flexDirection: 'row', alignItems: 'center', gap: 8 },
    mark: { width: 10, height: 10, borderRadius: 3 },
    pillar: {
      flex: 1,
      fontFamily: FONT_FAMILY_V2.medium,
      fontSize: 13.5,
      color: palette.profileDiagLegendLabel,
    },
    score: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 13.5, color: palette.profileDiagLegendValue },
    footer: { alignItems: 'center', marginTop: 14 },
    oneLine: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 5 },
    footerText: {
      fontFamily: FONT_FAMILY_V2.regular,
      fontSize: 13,
      lineHeight: 19,
      textAlign: 'center',
      color: palette.profileDiagMeta,
    },
    link: { fontFamily: FONT_FAMILY_V2.bold, color: palette.profileDiagRetake },
    /** Makes the touch area 44 points high without moving anything. */
    reach: { marginTop: -25, paddingTop: 25 },
  };
});
