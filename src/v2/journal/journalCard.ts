import { themed } from '@/v2/theme/themed';

/** The ground of the journal's cards. */
export const useJournalCard = themed(({ palette }) => ({
  card: {
    padding: 20,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: palette.journalCardBorder,
    backgroundColor: palette.journalCardBg,
  },
}));
