/**
 * The shape and the wording of empty states: EmptyStateCell draws boldText above normalText and
 * uses genericEmptyStateData when normalText is missing or empty. Both fields are optional, so an
 * empty object is valid, too.
 */
export type EmptyState = { boldText?: string; normalText?: string };

/* The texts of empty lists. */

export const genericEmptyStateData: EmptyState = { normalText: 'No content found' };
export const pastLessonsEmptyStateData: EmptyState = { normalText: 'You have no past lessons' };
export const notesEmptyStateData: EmptyState = {
  boldText: "You haven't added any notes yet.",
  normalText: 'You can add notes while listening to any type of content.',
};
/**
 * Shown by TakeawaysList when the list is null, undefined or empty.
 */
export const keyTakeawaysEmptyStateData: EmptyState = {
  normalText: "There aren't any key takeaways added yet. Come back later.",
};
export const bundleEmptyStateData: EmptyState = { normalText: 'There are no Collections in this bundle' };
/**
 * Kept apart from the text above so that a bundle emptied by filters doesn't read as one that has
 * no Collections.
 */
export const bundleWithFiltersEmptyStateData: EmptyState = {
  normalText: 'There are no Collections in this bundle that match the filters',
};
export const manageDownloadsEmptyStateData: EmptyState = {
  boldText: 'You did not download anything yet',
  normalText: 'Tap the download button on any lesson from a Collection',
};
export const manageCollectionDownloadsEmptyStateData: EmptyState = {
  boldText: 'You did not download anything yet from this Collection',
  normalText: 'Tap the download button on any lesson from this Collection',
};
