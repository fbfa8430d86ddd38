import { Component, type PropsWithChildren } from 'react';

import { renewPage } from '@/device/keptPage';
import { FailedPart } from '@/device/waiting/FailedPart';
import { reportCrash } from '@/services/crashReports';
import { log } from '@/utils/log';

/** `area` names the part of the interface in crash reports. */
type Props = PropsWithChildren<{ area: string; onError?: () => void }>;

/** Keeps a failure to the part that it happened in, and offers to build that part anew. */
export class AppErrorBoundary extends Component<Props, { failed: boolean; error?: unknown }> {
  state = { failed: false, error: undefined };

  static getDerivedStateFromError = (error: unknown) => ({ failed: true, error });

  componentDidCatch(error: unknown) {
    log('[APP]', `The part "${this.props.area}" failed`, error);
    void reportCrash(error, this.props.area);
    this.props.onError?.();
  }

  tryAgain = () => {
    if (!renewPage(this.state.error)) this.setState({ failed: false });
  };

  render() {
    if (!this.state.failed) return this.props.children;
    return <FailedPart text="This part of the app hit a problem. Try again." onRetry={this.tryAgain} />;
  }
}
