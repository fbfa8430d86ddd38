/*
 * Draws a small heading with an icon in front, both in the same palette colour. The icon is picked
 * by name from a fixed table, and the text is announced as a level two heading.
 */
import { Text, View } from 'react-native';

import { lineIcon } from '@/theme/icons/Drawing';
import { EditNoteIcon, QuoteIcon } from '@/theme/icons/ProfileIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const NotesIcon = lineIcon(
  'M6.5 3.5h11a1.5 1.5 0 0 1 1.5 1.5v14a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 19V5a1.5 1.5 0 0 1 1.5-1.5ZM8.5 8.5h7M8.5 12.2h7M8.5 15.9h4',
  17,
  1.8,
);

/**
 * The keys are the names that the icon prop accepts, since its type is taken from this table. A
 * new entry here is enough to offer another icon.
 */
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
