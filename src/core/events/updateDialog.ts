import { device } from '@/platform/device';

/** In a module of its own: an app's build knows the other names before it runs, and leaves their table out. */
export const LAND_ON_UPDATE_DIALOG = `land_on_update_dialog_${device.buildNumber}`;
