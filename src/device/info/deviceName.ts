import * as Device from 'expo-device';

/** The name that the owner gave the device, or else its model. */
export const deviceName = () => Device.deviceName ?? Device.modelName ?? undefined;
