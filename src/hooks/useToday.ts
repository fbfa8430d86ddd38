import { getStartOfToday } from '@/utils/dateFormat';
import { useClock } from '@/device/clock/useClock';

/** The start of the present day, for what stays on the screen beyond midnight. */
export const useToday = () => useClock(getStartOfToday);
