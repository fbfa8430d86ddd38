/*
 * Keeps one set of levels for as long as the provider is mounted and gives its state and
 * operations to the screens through the context. One effect ties it to sign-in, app presence,
 * reconnects and level events, and releases them all together. Changes to the store come back
 * through useStore and draw the consumers again.
 */
import { useEffect, useState, type PropsWithChildren } from 'react';

import type { LevelRequirement } from '@/api/levels/types';
import { LevelContext, type LevelContextValue } from '@/contexts/LevelContext';
import { watchAppPresence } from '@/device/appState';
import { onReconnect } from '@/device/network/onReconnect';
import { currentUser, watchUser } from '@/services/auth';
import { useStore } from '@/utils/createStore';
import { LEVEL_REFRESH_EVENT, SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';
import { createLevels } from './createLevels';
import { forgetStoredLevels } from './forgetStoredLevels';

// Runs once when the module is loaded, not at each mount.
forgetStoredLevels();

const noRequirements: LevelRequirement[] = [];

/** The redesigned interface wraps itself in it. */
export function LevelProvider({ children }: PropsWithChildren) {
  const [levels] = useState(createLevels);
  const held = useStore(levels.store, (all) => all);

  useEffect(() => {
    const soon = () => levels.operations.refreshSoon();
    const member = currentUser()?.uid;
    // Starts loading without waiting for the watcher. If that then names the same member,
    // setMember returns early.
    if (member) levels.setMember(member);
    const releases = [
      watchUser((user) => levels.setMember(user?.uid)),
      watchAppPresence((presence) => presence === 'active' && levels.comeBack()),
      onReconnect(levels.comeBack),
      SESSION_FINISHED_EVENT.listen(soon),
      LEVEL_REFRESH_EVENT.listen(soon),
      levels.stop,
    ];
    return () => releases.forEach((release) => release());
  }, [levels]);

  const requirements = held.state?.requirements ?? noRequirements;
  const value: LevelContextValue = {
    ...held,
    ...levels.operations,
    currentLevel: held.state?.level ?? 1,
    requirements,
    // A key that isn't among the held requirements counts as not done.
    isReqDone: (key) => requirements.some((requirement) => requirement.key === key && requirement.done),
  };
  return <LevelContext value={value}>{children}</LevelContext>;
}
