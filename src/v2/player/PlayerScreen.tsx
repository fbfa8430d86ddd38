import { lazyScreen } from '@/device/waiting/lazyScreen';
import { LessonPlayer } from './LessonPlayer';
import type { PlayerScreenProps } from './types';

const DemoPlayer = lazyScreen(() => import('@/v2/samples/player/DemoPlayer'));

/** The full player. With a lesson it plays; without one it shows the card alone. */
export default function PlayerScreen({ realLesson, ...props }: PlayerScreenProps) {
  return realLesson ? <LessonPlayer {...props} realLesson={realLesson} /> : <DemoPlayer {...props} />;
}
