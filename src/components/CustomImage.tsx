import { Picture } from '@/device/pictures/Picture';
import type { PictureProps } from '@/device/pictures/types';

type Props = Omit<PictureProps, 'source'> & { url?: string | null };

/** A remote picture that fills its box. */
export const CustomImage = ({ url, ...picture }: Props) => <Picture source={url} {...picture} />;
