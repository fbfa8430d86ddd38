import { useState } from 'react';

import { getSectionsData } from '@/api/appData';
import type { TabSection } from '@/api/appData/types';
import { useLastData } from '@/hooks/useLastData';
import { useLoad } from '@/hooks/useLoad';
import { isProjectError } from '@/utils/errors';

/**
 * A section's list. It is read again when `mark` is no longer what it was when the tabs were read, for example because
 * the member has saved something since. While `mark` is undefined nothing is known yet. The former list stays until the
 * new one is there.
 */
export function useFreshList<Item>(section: TabSection<Item>, mark: string | undefined): readonly Item[] {
  const [came, setCame] = useState({ section, mark });
  if (came.section !== section || (came.mark === undefined && mark !== undefined)) setCame({ section, mark });

  const isOutdated = mark !== undefined && mark !== came.mark;
  const { data } = useLoad(isOutdated ? mark : undefined, async () => {
    const answer = await getSectionsData.orError([section]);
    return isProjectError(answer) ? answer : (answer.at(0)?.list as Item[] | undefined);
  });
  const fresh = useLastData(data, came.mark);
  return (isOutdated && fresh) || (section.list ?? []);
}
