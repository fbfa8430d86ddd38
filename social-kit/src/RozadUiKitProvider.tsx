/*
 * Wraps the application's screens in the providers for session, brand names, configuration,
 * behaviour, communities and theme. The props are split among them, and whatever isn't named goes
 * to the session. Written comments take another way: they come from `COMMENT_WRITTEN` and are
 * passed to `onComment` for as long as the provider is mounted.
 */
import { useEffect, useEffectEvent, type PropsWithChildren } from 'react';

import { ConfigProvider } from './configuration/ConfigProvider';
import { defaultUiKitConfig } from './configuration/defaultUiKitConfig';
import type { IConfigRaw } from './configuration/types';
import { useValidateConfig } from './configuration/useValidateConfig';
import { BehaviourProvider, type Behaviour } from './providers/BehaviourProvider';
import { BrandUserProvider } from './providers/BrandUserProvider';
import { CommunityConfigProvider, type CommunityConfig } from './providers/CommunityConfigProvider';
import { AuthContextProvider, type SessionProps } from './session/AuthContextProvider';
import { COMMENT_WRITTEN, type WrittenComment } from './store/commentWritten';
import { ThemeProvider } from './theme/ThemeProvider';

type Props = PropsWithChildren<
  SessionProps &
    CommunityConfig & {
      configs: IConfigRaw;
      /** Takes the place of what the configuration prefers. */
      colorScheme?: 'light' | 'dark';
      behaviour?: Partial<Behaviour>;
      brandUserNames?: readonly string[];
      /** The member has written a comment or a reply. */
      onComment?: (comment: WrittenComment) => void;
    }
>;

/** Everything that the kit's screens find around them. The application hands in who, where and how it looks. */
export function RozadUiKitProvider(props: Props) {
  // A new prop that doesn't concern the session has to be named here, or it ends up in
  // `AuthContextProvider`.
  const {
    configs,
    colorScheme,
    behaviour,
    communityIds,
    joinCommunities,
    brandUserNames,
    onComment,
    children,
    ...session
  } = props;
  // An invalid configuration is replaced as a whole, not mended field by field.
  const config = useValidateConfig(configs) ? configs : defaultUiKitConfig;
  // Calls the `onComment` of the latest render, so the subscription below can be made once and
  // needs no dependency on it.
  const tell = useEffectEvent((comment: WrittenComment) => onComment?.(comment));
  // What `listen` returns is handed to React as the cleanup.
  useEffect(() => COMMENT_WRITTEN.listen((comment) => tell(comment)), []);
  return (
    <AuthContextProvider {...session}>
      <BrandUserProvider brandUserNames={brandUserNames}>
        <ConfigProvider configs={colorScheme ? { ...config, preferred_theme: colorScheme } : config}>
          <BehaviourProvider behaviour={behaviour}>
            <CommunityConfigProvider communityIds={communityIds} joinCommunities={joinCommunities}>
              <ThemeProvider>{children}</ThemeProvider>
            </CommunityConfigProvider>
          </BehaviourProvider>
        </ConfigProvider>
      </BrandUserProvider>
    </AuthContextProvider>
  );
}
