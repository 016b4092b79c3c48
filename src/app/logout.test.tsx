/*
 * Tests what a logout removes and what it keeps, using the app's session models, storage and
 * navigation with a stack of two empty screens. Before each test an employer is signed in, with a
 * token, a configuration and a chosen language, and the navigation is reset to `Drawer`. The
 * logout isn't awaited, so the tests wait for the sign-in route before they look at stored
 * records.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { AppConstants } from '@/core/AppConstants';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import { forgetOnLogout } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { StorageKeys } from '@/core/session/StorageKeys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { _rootStore } from '@/core/stores/rootStore';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { Settings } from '@/settings';

const Stack = createNativeStackNavigator<{ Drawer: undefined; LoginV2: undefined }>();
const Screen = () => null;

const employer = () => ({ ...signedOutRecord(), userId: 4211, token: { access_token: 'tok-4211' } });
/**
 * Lists the whole stack, which tells a reset from a push: after a push, `Drawer` would still stand
 * before `LoginV2`.
 */
const currentRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

beforeEach(async () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Drawer" component={Screen} />
        <Stack.Screen name="LoginV2" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await LoginModel.setData(employer());
  await LoginModel.saveToken();
  UserConfigurationModel.saveConfig({ user_id: 4211, is_hired_plan_applicable: true });
  await storage.set(storageKeys.SELECTED_LANGUAGE, 'hi');
  await storage.set(storageKeys.EMPLOYER_CONFIG_DATA, JSON.stringify({ is_hired_plan_applicable: true }));
  await act(() => navigation.navigateAndReset('Drawer'));
});

test('a logout opens the sign-in and removes the employer’s data', async () => {
  const reset = jest.fn();
  forgetOnLogout(reset);
  // Makes sure the value is true beforehand, so that the false further down is the work of the
  // logout.
  expect(_rootStore.isHiredPlanApplicable).toBe(true);
  Object.assign(AppConstants, { IS_PAYMENT_DONE: true, SUPPORT_CONTACT_NUMBER_DEFAULT: 'the manager of 4211' });

  await storage.set(storageKeys.CHOOSE_PLAN_DRAFT, '12');
  StorageKeys.clearAllData();
  // Checked without waiting: the record in memory is replaced at once, while the navigation
  // follows later.
  expect(LoginModel.data.userId).toBe(0);
  await waitFor(() => expect(currentRoutes()).toEqual(['LoginV2']));

  await waitFor(() => expect(reset).toHaveBeenCalled());
  expect(_rootStore.isHiredPlanApplicable).toBe(false);
  expect(UserConfigurationModel.response.user_id).toBe(0);
  expect(AppConstants.IS_PAYMENT_DONE).toBe(false);
  expect(AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT).toBe(Settings.SUPPORT_PHONE_NUMBER);
  for (const key of [storageKeys.LOGIN_DATA, storageKeys.USER_DATA, storageKeys.ACCESS_TOKEN]) {
    expect(await secureStorage.has(key)).toBe(false);
  }
  // The configuration is overwritten with an empty text, whereas the draft's key is removed and
  // reads as null.
  expect(await storage.get(storageKeys.EMPLOYER_CONFIG_DATA)).toBe('');
  expect(await storage.get(storageKeys.CHOOSE_PLAN_DRAFT)).toBeNull();
  expect(await storage.get(storageKeys.SELECTED_LANGUAGE)).toBe('hi');
});

test('a logout also removes a sign-in record that is still being saved', async () => {
  // Not awaited, so the save is still running when the logout begins. If it finished after the
  // removal, it would write the record and the token back.
  void LoginModel.saveToken();
  StorageKeys.clearAllData();
  await waitFor(() => expect(currentRoutes()).toEqual(['LoginV2']));
  expect(await secureStorage.has(storageKeys.LOGIN_DATA)).toBe(false);
  expect(await secureStorage.has(storageKeys.ACCESS_TOKEN)).toBe(false);
});

test('resets the navigation even if the stored configuration is invalid', async () => {
  // The text breaks off in the middle of a name, so parsing it as JSON throws. The reset must go
  // through all the same.
  await storage.set(storageKeys.EMPLOYER_CONFIG_DATA, '{"is_hired');
  LoginModel.data = { userId: 4211 };
  await storage.set(storageKeys.CHOOSE_PLAN_DRAFT, '12');
  // The reset is asked for `Login` but ends on `LoginV2`, the name this stack knows. Going there
  // also removes the draft, although `clearAllData` isn't called here.
  await act(() => navigation.navigateAndReset('Login'));
  expect(currentRoutes()).toEqual(['LoginV2']);
  expect(await storage.get(storageKeys.CHOOSE_PLAN_DRAFT)).toBeNull();
});
