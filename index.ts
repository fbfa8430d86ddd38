/*
 * Starts crash reports before the root component is registered, and the reporting of playback
 * errors after it.
 */
import { registerRootComponent } from 'expo';

import { App } from '@/App';
import { startAudioPlaybackErrorReporting } from '@/playback/playbackFailure';
import { startCrashReports } from '@/services/crashReports';

startCrashReports();
registerRootComponent(App);
startAudioPlaybackErrorReporting();
