import { navigateToFirstScreen } from './firstScreen';
import { navigation } from './navigation';

export { navigationRef } from './navigation';

export const NavigationService = { ...navigation, navigateToFirstScreen };
