import { Component, type PropsWithChildren } from 'react';

import { isMissingCode } from '@/device/keptPage/isMissingCode';
import { openNewestPage } from '@/device/keptPage/openNewestPage';
import { onReconnect } from '@/device/network/onReconnect';
import { log } from '@/utils/log';
import { FailedPart } from './FailedPart';
import type { LateScreenComponent } from './types';
import { WayBack } from './WayBack';

type Props = PropsWithChildren<{ onBack?: () => void }>;

/**
 * Shows a message in place of a screen whose code could not be loaded. Other errors are passed on to the boundary
 * around it.
 */
class CodeBoundary extends Component<Props, { error?: unknown }> {
  state = { error: undefined };

  static getDerivedStateFromError = (error: unknown) => ({ error });

  release?: () => void;

  componentDidCatch(error: unknown) {
    log('[APP]', "A screen's code is missing", error);
    // Draws the screen again once there is a connection, so that it asks for its code again.
    this.release ??= onReconnect(() => this.setState({ error: undefined }));
  }

  componentWillUnmount() {
    this.release?.();
  }

  render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    if (!isMissingCode(error)) throw error;
    return (
      <FailedPart
        text="This screen couldn't be loaded."
        onRetry={() => void openNewestPage()}
        onBack={this.props.onBack}
      />
    );
  }
}

export const LateScreen: LateScreenComponent = ({ onBack, children }) => (
  <CodeBoundary onBack={onBack}>
    <WayBack value={onBack}>{children}</WayBack>
  </CodeBoundary>
);
