import { requireOptionalNativeModule } from 'expo';

type NativePart = {
  /** Android only. */
  addListener: (event: 'onHeadphonesGone', listener: () => void) => void;
  /** iOS only. */
  keepOutOfBackups?: (folder: string) => Promise<void>;
};

/** The application's own native side, `modules/kelo-device`; tests run without it. */
export const nativePart = requireOptionalNativeModule<NativePart>('KeloDevice');
