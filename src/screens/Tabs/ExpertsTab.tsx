/*
 * Shows the searchable tab for experts, whose search is limited to them.
 */
import { SearchableTab } from './SearchableTab';

export const ExpertsTab = () => <SearchableTab contextScreen="experts" />;
