import { Text, View } from 'react-native';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { lineIcon } from '@/v2/theme/icons/Drawing';
import { EditNoteIcon, QuoteIcon } from '@/v2/theme/icons/ProfileIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const NotesIcon = lineIcon(
  'M6.500 3.500h11a1.500 1.500 0 0 1 1.500 1.500v14a1.500 1.500 0 0 1-1.500 1.500h-11A1.500 1.500 0 0 1 5 19V5a1.500 1.500 0 0 1 1.500-1.500ZM8.500 8.500h7M8.500 12.200h7M8.500 15.900h4',
  17,
  1.8,
);

const icons = { pen: EditNoteIcon, notes: NotesIcon, quote: QuoteIcon };

export function SectionLabel({ icon, text }: { icon: keyof typeof icons; text: string }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const Icon = icons[icon];
  return (
    <View style={styles.row}>
      <Icon size={17} color={palette.journalQCheck} />
      <Text role="heading" aria-level={2} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 14 },
  text: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12.5,
    letterSpacing: 1.2,
    color: palette.journalQCheck,
  },
}));
