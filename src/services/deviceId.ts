import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';

function shuffledDigits() {
  const digits = [...'0123456789'];
  for (let last = digits.length - 1; last > 0; last -= 1) {
    const other = Math.floor(Math.random() * (last + 1));
    [digits[last], digits[other]] = [digits[other], digits[last]];
  }
  return digits.join('');
}

/** 20 digits: the ten of them twice, each time in another order. */
export const generateDeviceId = () => shuffledDigits() + shuffledDigits();

let making: Promise<string> | undefined;

async function readOrMake() {
  const stored = await ProjectStorage.getItem(STORAGE_KEYS.deviceId);
  if (stored) return stored;
  const made = generateDeviceId();
  void ProjectStorage.setItem(STORAGE_KEYS.deviceId, made);
  return made;
}

/** The id that analytics and crash reports share. Made at the first need, once also for two who ask together. */
export const getDeviceId = () => (making ??= readOrMake());
