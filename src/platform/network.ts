/** Whether the device has a connection. A phone that doesn't know yet counts as connected. */
export const isConnected = async (): Promise<boolean> => navigator.onLine !== false;
