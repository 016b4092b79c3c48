import { getDatabasePageExperimentConfig, getMwebCheckoutRedirectionConfig } from '@/api/staticContent';
import { attribution } from '@/platform/attribution';
import { localPhone } from '@/platform/localPhone';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { Settings } from '@/settings';
import { AppStrings } from '@/core/strings/AppStrings';
import { App } from './App';
import { AppConstants } from '@/core/AppConstants';
import './notifications/NotificationUtils';
import { storageKeys } from '@/core/session/keys';
import '@/core/session/StorageKeys';
import { handleAttributionLink } from './startup/attributionLink';
import { installIdReady } from './startup/installFacts';
import { captureInstallReferrer } from './startup/installReferrer';
import { followStoredSignIn } from './startup/followStoredSignIn';
import { loadHome } from './startup/loadHome';
import { restoreSession } from './startup/restoreSession';

// These steps run once, when the app starts. The first screen is drawn without waiting for them.

void restoreSession(installIdReady);
followStoredSignIn();

attribution.start({
  apiKey: Settings.ATTRIBUTION_API_KEY,
  secret: Settings.ATTRIBUTION_SECRET,
  onLink: handleAttributionLink,
});

localPhone.connect(Settings.MARKETPLACE_URL);

const languageRestored = storage.read(storageKeys.SELECTED_LANGUAGE).then((code) => {
  if (code) void AppStrings.setLanguage(code);
});
// Preloads the home's content while the first screen is being drawn.
void languageRestored.then(loadHome);

void getDatabasePageExperimentConfig().then((file) => {
  if (file) AppConstants.DATABASE_PAGE_EXPERIMENT_CONFIG = file.database_page_experiment_configuration ?? null;
});
void getMwebCheckoutRedirectionConfig().then((file) => {
  if (file)
    AppConstants.MWEB_CHECKOUT_REDIRECTION_EXPERIMENT_CONFIG = file.mweb_checkout_redirection_experiment ?? null;
});

// Reading the sign-in record fails if there is none. Only then does it matter where the install came from.
secureStorage.get(storageKeys.LOGIN_DATA).catch(captureInstallReferrer);

export default App;
