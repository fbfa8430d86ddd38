/** The expert embedded in a group. */
export type AuthorInfo = {
  id?: string;
  name?: string;
  bio?: string;
  description?: string;
  imagePath?: string;
  customThumbnailImagePath?: string;
  imageUrl?: string;
  customThumbnailImageUrl?: string;
  /**
   * In milliseconds, as it is compared with clock.now(); absent or 0 counts as released.
   */
  releaseDate?: number;
  /**
   * The directory hides an expert for an explicit false, not for a missing value.
   */
  isActive?: boolean;
  isFeatured?: boolean;
  isNew?: boolean;
  categoryId?: string;
};

/** An expert of the directory. */
export type Author = {
  id: string;
  name: string;
  bio: string;
  /**
   * Empty when the image path gives no URL.
   */
  imageUrl: string;
  customThumbnailImageUrl?: string;
  description?: string;
  releaseDate?: number;
  isFeatured?: boolean;
  isNew?: boolean;
  categoryId?: string;
};
