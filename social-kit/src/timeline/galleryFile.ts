import type { FileSize } from 'social-client/socialFileAddress';
import type { Post } from 'social-client/types';

import { getImage } from '../data/files';

/** The picture of a post that is one, or that stands for its video. */
export const galleryFile = ({ data }: Post, imageSize: FileSize) =>
  getImage({ fileId: data.thumbnailFileId ?? data.fileId, imageSize });
