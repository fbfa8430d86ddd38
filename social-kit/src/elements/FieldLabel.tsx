import { Text, View } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

type Props = {
  title: string;
  isRequired?: boolean;
  /** At the right end: how much of the room is used. */
  count?: string;
  /** What the field does, below its title. */
  note?: string;
};

/** Stands above a field of a form. */
export function FieldLabel({ title, isRequired, count, note }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.label}>
      <View style={styles.row}>
        <Text style={styles.title}>
          {title}
          {isRequired && <Text style={styles.star}> *</Text>}
        </Text>
        {!!count && <Text style={styles.count}>{count}</Text>}
      </View>
      {!!note && <Text style={styles.note}>{note}</Text>}
    </View>
  );
}

const useStyles = themed((colors) => ({
  label: { gap: 4, marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1, fontFamily: FONTS.semibold, fontSize: 17, color: colors.base },
  star: { color: colors.alert },
  count: { fontFamily: FONTS.regular, fontSize: 13, color: colors.base, opacity: 0.7 },
  note: { fontFamily: FONTS.regular, fontSize: 14, lineHeight: 20, color: colors.base, opacity: 0.7 },
}));
