export type Figure = { value: string | boolean; unit?: string; description: string };

/** Figures of the device that go with every crash report. */
export type DeviceFigures = Partial<
  Record<
    | 'custom_memoryUsed'
    | 'custom_totalMemory'
    | 'custom_isLowRamDev'
    | 'custom_freeDiskStorage'
    | 'custom_totalDiskCapacity'
    | 'custom_maxMemory',
    Figure
  >
>;

/** An empty record where the figures can't be read. */
export type GetDeviceInfo = () => DeviceFigures;

/** Bytes of memory that the application uses, as far as the system says so. */
export type GetUsedMemory = () => Promise<number | undefined>;
