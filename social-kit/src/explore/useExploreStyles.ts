/*
 * Builds the explore styles from the current theme and window width, anew on each call.
 */
import { useWindowDimensions } from 'react-native';

import { useKitTheme } from '../theme/ThemeProvider';
import { explorePageStyles } from './explorePageStyles';

export const useExploreStyles = () => explorePageStyles(useKitTheme(), useWindowDimensions().width);
