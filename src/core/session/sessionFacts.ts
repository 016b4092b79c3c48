import { AppConstants } from '../AppConstants';
import { AppStrings } from '../strings/AppStrings';
import { LoginModel } from './LoginModel';

/** The access token of the signed-in employer; requests put it behind "Bearer ". */
export const getToken = (): string | undefined =>
  LoginModel.data.userId ? LoginModel.data.token?.access_token : AppConstants.APP_TOKEN;

/** The two-letter code of the language that the fixed texts are in. */
export const getSelectedLanguageKey = (): string => AppStrings.getLanguage() || 'en';
