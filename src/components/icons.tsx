/** Icons of the older interface that the general ones (`@/v2/theme/icons`) don't have. */
import { lineIcon } from '@/v2/theme/icons/Drawing';

export const AllIcon = lineIcon('M9.5 6l6 6-6 6', 16, 2.2);
export const QueuedIcon = lineIcon('M21 12a9 9 0 1 1-18 0 9 9 0 0 1 18 0ZM12 7v5.2l3.5 2', 20, 1.8);
export const UserIcon = lineIcon(
  'M15.8 8a3.8 3.8 0 1 1-7.6 0 3.8 3.8 0 0 1 7.6 0ZM4.8 20c.6-3.7 3.5-5.8 7.2-5.8s6.6 2.1 7.2 5.8',
  20,
  1.9,
);
