import { useV2Theme } from '@/v2/theme/useV2Theme';

/** The colours of the controls: over a video they must hold against any picture. */
export function useChromeLook(isVideo: boolean) {
  const { palette, scheme } = useV2Theme();
  if (isVideo) {
    const disc = 'rgba(10,18,28,0.55)';
    return {
      disc,
      icon: '#FFFFFF',
      actionDisc: disc,
      actionIcon: '#FFFFFF',
      times: '#E6EEF7',
      track: 'rgba(255,255,255,0.22)',
    };
  }
  return {
    disc: scheme === 'dark' ? 'rgba(255,255,255,0.1)' : 'rgba(255,255,255,0.5)',
    icon: palette.playerControlIcon,
    actionDisc: palette.playerActionBtnBg,
    actionIcon: palette.playerActionBtnColor,
    times: palette.playerTimes,
    track: palette.playerBarTrack,
  };
}
