/*
 * Wraps the application in its context providers, kept as one list instead of a deep nesting of
 * tags. The tree is built from the inside out, and every provider is handed the same start-up
 * values.
 */
import type { ComponentType, PropsWithChildren } from 'react';

import { ActivityIndicatorProvider } from '@/providers/ActivityIndicatorProvider/ActivityIndicatorProvider';
import { AnalyticsProvider } from '@/providers/AnalyticsProvider/AnalyticsProvider';
import { AuthProvider } from '@/providers/AuthProvider/AuthProvider';
import { DeepLinksProvider } from '@/providers/DeepLinksProvider/DeepLinksProvider';
import { MemberPart } from '@/providers/MemberProviders/MemberPart';
import { NetworkConnectionProvider } from '@/providers/NetworkConnectionProvider/NetworkConnectionProvider';
import { NotificationsProvider } from '@/providers/NotificationsProvider/NotificationsProvider';
import { OnboardingProvider } from '@/providers/OnboardingProvider/OnboardingProvider';
import { ProfileProvider } from '@/providers/ProfileProvider/ProfileProvider';
import { RemoteConfigProvider } from '@/providers/RemoteConfigProvider/RemoteConfigProvider';
import { SentryProvider } from '@/providers/SentryProvider/SentryProvider';
import { SignedUrlProvider } from '@/providers/SignedUrlProvider/SignedUrlProvider';
import { TabsDataProvider } from '@/providers/TabsDataProvider/TabsDataProvider';
import { ToastProvider } from '@/providers/ToastProvider/ToastProvider';
import type { StartUp } from './startUp';

/**
 * One shape for the whole list: a provider that requires any other prop doesn't fit in it.
 */
type Props = PropsWithChildren<Pick<StartUp, 'initialUser' | 'initialRemoteConfig'>>;

/** From the outside in. A provider reads only contexts of those above it, so the order is fixed. */
const providers: ComponentType<Props>[] = [
  RemoteConfigProvider,
  ToastProvider,
  NetworkConnectionProvider,
  ActivityIndicatorProvider,
  SignedUrlProvider,
  TabsDataProvider,
  AnalyticsProvider,
  ProfileProvider,
  NotificationsProvider,
  AuthProvider,
  DeepLinksProvider,
  SentryProvider,
  OnboardingProvider,
  MemberPart,
];

/**
 * Folding from the right wraps `children` in the last entry first, and the first entry ends up
 * outermost. With three entries A, B and C the result is A around B around C; a fold from the left
 * would turn that inside out. The list is a constant of the module, so component types stay the
 * same between renders and the providers keep their state.
 */
export function Providers({ children, ...startUp }: Props) {
  return providers.reduceRight((inner, Provider) => <Provider {...startUp}>{inner}</Provider>, children);
}
