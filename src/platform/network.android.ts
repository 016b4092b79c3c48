/*
 * Counts as connected unless NetInfo says false, so null passes, too.
 */
import NetInfo from '@react-native-community/netinfo';

export const isConnected = async (): Promise<boolean> => (await NetInfo.fetch()).isConnected !== false;
