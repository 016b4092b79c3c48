/** Whether the device has a connection. A phone that can't tell yet counts as connected. */
export const isConnected = async (): Promise<boolean> => navigator.onLine !== false;
