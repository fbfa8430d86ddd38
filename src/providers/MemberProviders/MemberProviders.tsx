/*
 * Wraps the members' screens in the providers listed here, and starts watching for refused member
 * details once they are mounted. The order matters: NotesProvider reads JournalingContext, so it
 * must stay inside JournalingProvider.
 */
import { useEffect, type ComponentType, type PropsWithChildren } from 'react';

import { watchRefusedDetails } from '@/hooks/useMemberDetails';
import { DownloadContentProvider } from '@/providers/DownloadContentProvider/DownloadContentProvider';
import { HealthProvider } from '@/providers/HealthProvider/HealthProvider';
import { JournalingProvider } from '@/providers/JournalingProvider/JournalingProvider';
import { NotesProvider } from '@/providers/NotesProvider/NotesProvider';
import { RozadProvider } from '@/providers/RozadProvider/RozadProvider';
import { SocialLessonPlayer } from '@/providers/RozadProvider/SocialLessonPlayer';
import { TrackPlayerProvider } from '@/providers/TrackPlayerProvider/TrackPlayerProvider';

/** From the outside in, like those around them. */
const providers: ComponentType<PropsWithChildren>[] = [
  RozadProvider,
  HealthProvider,
  JournalingProvider,
  NotesProvider,
  DownloadContentProvider,
  TrackPlayerProvider,
  SocialLessonPlayer,
];

export function MemberProviders({ children }: PropsWithChildren) {
  useEffect(watchRefusedDetails, []);
  // Wraps from the last entry to the first: of [A, B], B goes around the children, then A around
  // B.
  return providers.reduceRight((inner, Provider) => <Provider>{inner}</Provider>, children);
}
