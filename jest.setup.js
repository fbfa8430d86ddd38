/* global jest */
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock('react-native-device-info', () =>
  require('react-native-device-info/jest/react-native-device-info-mock'),
);
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));
jest.mock('react-native-nitro-modules', () => ({ NitroModules: { createHybridObject: () => ({}) } }));

// `Modal.ios.tsx` waits until iOS reports that a window is gone, which never happens in a test.
jest.mock('@/device/modal/Modal', () => ({ Modal: require('react-native').Modal }));

// A player without sound: tests report progress with player.emit(event, payload).
const mockPlayer = () => {
  const { EventEmitter } = require('events');
  const events = new EventEmitter();
  return {
    playing: false,
    currentTime: 0,
    currentStatus: { playing: false, currentTime: 0, duration: 0, didJustFinish: false },
    play: jest.fn(),
    pause: jest.fn(),
    seekTo: jest.fn(),
    replace: jest.fn(),
    remove: jest.fn(),
    setPlaybackRate: jest.fn(),
    setActiveForLockScreen: jest.fn(),
    updateLockScreenMetadata: jest.fn(),
    clearLockScreenControls: jest.fn(),
    emit: (event, payload) => events.emit(event, payload),
    addListener: (event, listener) => {
      events.on(event, listener);
      return { remove: () => events.off(event, listener) };
    },
  };
};
const mockUsePlayer = () => require('react').useState(mockPlayer)[0];
jest.mock('expo-audio', () => ({
  createAudioPlayer: mockPlayer,
  useAudioPlayer: mockUsePlayer,
  useAudioPlayerStatus: (player) => player.currentStatus,
  setAudioModeAsync: async () => {},
}));
jest.mock('expo-video', () => ({
  createVideoPlayer: () => ({ release: () => {} }),
  useVideoPlayer: mockUsePlayer,
  VideoView: 'VideoView',
}));
