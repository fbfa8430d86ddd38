import * as Device from 'expo-device';

/** As its owner named it, or its model. */
export const deviceName = () => Device.deviceName ?? Device.modelName ?? undefined;
