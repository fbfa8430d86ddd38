import { BalancedText } from '@/device/text/BalancedText';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/** Stands in a list once it is known that there is nothing in it. */
export const EmptyText = ({ children }: { children: string }) => (
  <BalancedText style={useStyles().text}>{children}</BalancedText>
);

const useStyles = themed((colors) => ({
  text: {
    marginVertical: 40,
    marginHorizontal: 32,
    fontFamily: FONTS.medium,
    fontSize: 15,
    lineHeight: 23,
    textAlign: 'center',
    color: colors.quiet,
  },
}));
