/*
 * Draws the reflections that a request describes; `onBack` comes after the spread, so the request
 * can't replace it.
 */
import type { ReflectionsRequest } from '@/contexts/ShellContext';
import { ReflectionsFeedScreen } from '@/v2/shell/shellScreens';
import type { Shell } from '@/v2/shell/useShell';

type Props = { shell: Shell; request: ReflectionsRequest };

export function ReflectionsPlace({ shell, request }: Props) {
  return <ReflectionsFeedScreen {...request} onBack={() => shell.places.close('reflections')} />;
}
