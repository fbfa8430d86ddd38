import { themed } from '../theme/themed';

/** The buttons of the home page's header. */
export const useRoundStyles = themed((colors) => ({
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.line,
    backgroundColor: colors.baseShade4,
  },
  pressed: { opacity: 0.6 },
}));
