/*
 * Draws a day's journal as a card: the free text first, then three labelled lists. Parts without
 * content are left out, while the title stays in any case. It only displays the entry it is given.
 */
import { Text, View } from 'react-native';

import { EditNoteIcon } from '@/theme/icons/ProfileIcons';
import type { ThrowbackEntry } from '@/v2/lib/throwback';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useCardStyles } from './cardStyles';

/**
 * Puts the answers of one list on a single text, so "Bread" and "Tea" read "Bread · Tea" below the
 * label.
 */
function JournalLine({ label, lines }: { label: string; lines: readonly string[] }) {
  const styles = useStyles();
  const card = useCardStyles();
  // This comes after the hooks, which must run in the same order on each render. It keeps a label
  // from standing over nothing.
  if (!lines.length) return null;
  return (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <Text style={card.text}>{lines.join(' · ')}</Text>
    </View>
  );
}

export function JournalCard({ journal }: { journal: ThrowbackEntry }) {
  const styles = useStyles();
  const card = useCardStyles();
  const { palette } = useV2Theme();
  const { mind, thankful, todo, learned } = journal;
  // The free text is trimmed only to test it and is shown as written. The double negation matters:
  // a bare empty string inside a View is text outside a Text, which React Native does not accept.
  return (
    <View style={card.card}>
      <View style={styles.head}>
        <EditNoteIcon size={16} color={palette.acJournalTitle} />
        <Text style={styles.title}>DAILY JOURNAL</Text>
      </View>
      {!!mind.trim() && <Text style={[card.text, styles.mind]}>{mind}</Text>}
      <JournalLine label="Thankful for" lines={thankful} />
      <JournalLine label="Focus" lines={todo} />
      <JournalLine label="Learned" lines={learned} />
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12,
    letterSpacing: 0.8,
    color: palette.acJournalTitle,
  },
  mind: { marginTop: 10 },
  line: { marginTop: 12, gap: 2 },
  label: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12.5, color: palette.acJlKey },
}));
