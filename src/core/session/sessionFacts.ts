import { AppConstants } from '../AppConstants';
import { AppStrings } from '../strings/AppStrings';
import { LoginModel } from './LoginModel';

/** The access token for requests, without "Bearer ". */
export const getToken = (): string | undefined =>
  LoginModel.data.userId ? LoginModel.data.token?.access_token : AppConstants.APP_TOKEN;

/** The two-letter code of the app's language. */
export const getSelectedLanguageKey = (): string => AppStrings.getLanguage() || 'en';
