import type { HealthStore } from './types';

/** A session is stored as an exercise: Health Connect's own kind for meditations is missing on many phones. */
const EXERCISE = 'ExerciseSession';

/** Health Connect, opened; none on phones without it. */
async function healthConnect() {
  const library = await import('react-native-health-connect');
  const isThere = (await library.getSdkStatus()) === library.SdkAvailabilityStatus.SDK_AVAILABLE;
  return isThere && (await library.initialize()) ? library : undefined;
}

const allowsWriting = (granted: { accessType: string; recordType: string }[] = []) =>
  granted.some(({ accessType, recordType }) => accessType === 'write' && recordType === EXERCISE);

export const healthStore = {
  name: 'googleFit',
  isThere: true,
  isConnected: async () => allowsWriting(await (await healthConnect())?.getGrantedPermissions()),
  connect: async () =>
    allowsWriting(
      await (await healthConnect())?.requestPermission([{ accessType: 'write', recordType: EXERCISE }]),
    ),
  save: async ({ id, title, start, end }) => {
    const library = await healthConnect();
    await library?.insertRecords([
      {
        recordType: EXERCISE,
        exerciseType: library.ExerciseType.GUIDED_BREATHING,
        title,
        startTime: start.toISOString(),
        endTime: end.toISOString(),
        metadata: {
          // With the lesson's id alone, a second hearing of the lesson would replace the first one's entry.
          clientRecordId: `${id} ${end.getTime()}`,
          recordingMethod: library.RecordingMethod.RECORDING_METHOD_ACTIVELY_RECORDED,
          device: { type: library.DeviceType.TYPE_PHONE },
        },
      },
    ]);
  },
} satisfies HealthStore;
