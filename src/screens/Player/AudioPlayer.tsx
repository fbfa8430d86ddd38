import type { StackScreenProps } from '@react-navigation/stack';

import type { PlayerParams } from '@/navigation/routes';
import { AudioLesson } from './AudioLesson';

/** A lesson full screen, over the shared audio engine. Another lesson may take its place in the same screen. */
export const AudioPlayer = (props: StackScreenProps<PlayerParams, 'AudioPlayer'>) => (
  <AudioLesson key={props.route.params.content.id} {...props} />
);
