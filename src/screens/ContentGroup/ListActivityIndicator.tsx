import { LargeActivityIndicator } from '@/components/states/indicators';

/** In the place of a group's list while it is read. */
export const ListActivityIndicator = () => <LargeActivityIndicator style={{ marginTop: 64 }} />;
