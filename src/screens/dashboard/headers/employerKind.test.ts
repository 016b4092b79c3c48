/*
 * Checks which kind of header an employer gets. Each row has the expected kind, a condition that
 * completes the test's title, and a whole user configuration. The configuration goes into the
 * shared model, from which a new HomeStore reads it.
 */
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { emptyUserConfig, type EmployerConfiguration, type UserConfig } from '@/core/session/UserConfig';
import { formatDate, localMidnight } from '@/core/utility/dates';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { type EmployerKind, employerKind } from './employerKind';

const trial = { responses_received: 3, responses_limit: 10, expiry: 'Mar 5, 2027' };
/**
 * The unlock limit is what makes employerKind treat this as a trial of the database.
 */
const databaseTrial = { ...trial, unlock_limit: 5 };
const active = { is_free_trial_active: true };
/**
 * Counts from today, so the cases don't age: 0 is a plan that ends today and still runs, -1 one
 * that ended yesterday.
 */
const endingIn = (days: number) => ({ corporate_expiry: formatDate(localMidnight(days), 'DD/MM/YYYY') });

const employer = (
  employer_type: string,
  employer_configuration: EmployerConfiguration,
  free_trial_configuration?: UserConfig['free_trial_configuration'],
): UserConfig => ({ user_id: 1, employer_type, employer_configuration, free_trial_configuration });

// The two rows with the database trial differ only in the active flag, which decides between the
// trial and the wallet. In the last row the type alone makes the plan expired, although its date
// is 9 days ahead.
it.each<[EmployerKind, string, UserConfig]>([
  ['FREE_TRIAL', 'nothing is known yet', emptyUserConfig()],
  ['FREE_TRIAL', 'the trial has only calls, whatever the account', employer('corporate', { free_trial: trial })],
  [
    'DATABASE_FREE_TRIAL',
    'the trial of the database is running',
    employer('wallet', { free_trial: databaseTrial }, active),
  ],
  ['WALLET', 'the trial of the database is over', employer('wallet', { free_trial: databaseTrial })],
  ['CORPORATE', 'the plan ends today', employer('corporate', endingIn(0))],
  ['CORPORATE_EXPIRED', 'the plan ended yesterday', employer('corporate', endingIn(-1))],
  ['CORPORATE_EXPIRED', 'the service says so', employer('corporate_expired', endingIn(9))],
])('is %s when %s', (kind, _, userConfig) => {
  const homeStore = new HomeStore();
  UserConfigurationModel.response = userConfig;
  expect(employerKind(homeStore)).toBe(kind);
});
