/*
 * Shows the searchable tab for the library, whose search isn't limited to experts.
 */
import { SearchableTab } from './SearchableTab';

export const LibraryTab = () => <SearchableTab contextScreen="library" />;
