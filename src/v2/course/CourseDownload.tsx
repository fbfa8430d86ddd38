/*
 * Gives the shared download button its size, colours and wording for a whole course; the owner's
 * props are spread first, so they can't replace what is fixed here.
 */
import type { ComponentProps } from 'react';

import { DownloadButton } from '@/v2/components/DownloadButton';
import { useV2Theme } from '@/v2/theme/useV2Theme';

type Props = Pick<ComponentProps<typeof DownloadButton>, 'state' | 'progress' | 'onPress' | 'activeColor'>;

/** Beside the mentor's name: the whole course for the time without a connection. */
export function CourseDownload(props: Props) {
  const { palette } = useV2Theme();
  return (
    <DownloadButton
      {...props}
      what="course"
      size={36}
      iconSize={18}
      color={palette.courseByName}
      style={{
        borderWidth: 1,
        borderColor: palette.courseCredTagBorder,
        backgroundColor: palette.courseCredTagBg,
      }}
    />
  );
}
