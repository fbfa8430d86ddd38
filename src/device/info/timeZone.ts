import { getCalendars } from 'expo-localization';

/** Such as "Europe/Vienna". */
export const timeZone = () => getCalendars()[0]?.timeZone ?? undefined;
