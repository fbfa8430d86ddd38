import { use, useEffect, useState } from 'react';

import { openNewestPage } from '@/device/keptPage/openNewestPage';
import { FailedPart } from './FailedPart';
import type { WaitingMarkComponent } from './types';
import { WayBack } from './WayBack';

/** After this time we offer to try again or go back. If the code comes later, the screen still opens. */
const PATIENCE_MS = 12_000;

/**
 * Drawn without `device/drawing`, whose code may itself still be on its way. Its style stands in `public/index.html`,
 * and shows it only after a moment, so that it doesn't flash up when the code comes quickly.
 */
export const WaitingMark: WaitingMarkComponent = () => {
  const onBack = use(WayBack);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

  if (isLate)
    return (
      <FailedPart
        text="This screen is taking long to load."
        onRetry={() => void openNewestPage()}
        onBack={onBack}
      />
    );
  return (
    <div role="status" aria-label="Loading" className="waiting">
      <svg viewBox="0 0 1080 1080" width="56" height="56" aria-hidden>
        <path d="M540 736H768Q792 736 800 713L931 332Q940 299 911 317L746 435Q722 452 707 428L561 192Q540 160 519 192L373 428Q358 452 334 435L169 317Q140 299 149 332L280 713Q288 736 312 736ZM786.5 843.6H290.4" />
      </svg>
    </div>
  );
};
