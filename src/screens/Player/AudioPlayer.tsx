import type { StackScreenProps } from '@react-navigation/stack';

import { AudioLesson } from './AudioLesson';
import type { PlayerParams } from '@/navigation/routes';

export type AudioPlayerProps = StackScreenProps<PlayerParams, 'AudioPlayer'>;

/** A lesson full screen, over the shared audio engine. Another lesson may take its place in the same screen. */
export const AudioPlayer = (props: AudioPlayerProps) => (
  <AudioLesson key={props.route.params.content.id} {...props} />
);
