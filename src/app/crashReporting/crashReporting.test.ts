import { useMarketplace } from '@marketplace/testing';
import { captureException, identifyInCrashReports } from '@/platform/crashReports';
import { featureFlags } from '@/platform/featureFlags';
import { Settings } from '@/settings';
import { AppConstants } from '../AppConstants';
import { initialiseSentry, startTransaction } from './crashReporting';

const marketplace = useMarketplace();

test('x', async () => {
  const dsn = Settings.MARKETPLACE_URL.replace('://', '://key@') + '/3';
  jest.spyOn(featureFlags, 'getValue').mockReturnValue(JSON.stringify({ dsn, sampleRate: 1 }));
  identifyInCrashReports('install-1');
  AppConstants.APP_VERSION = '5.2.0';
  await initialiseSentry();
  captureException('Something broke');
  const t = startTransaction('pricing');
  t?.finish();
  await new Promise((r) => setTimeout(r, 2000));
  console.log(t, JSON.stringify(marketplace.requests, null, 1).slice(0, 6000));
});
