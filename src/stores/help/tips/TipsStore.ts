import { AppConstants } from '@/core/AppConstants';
import { flag, id, json, record, text } from '@/core/describe';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { ParamsOf } from '@/core/navigation/useRouteParams';
import { LoginModel } from '@/core/session/LoginModel';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { toBase64 } from '@/core/utility/base64';
import { EventTransfer } from '@/platform/eventTransfer';
import { isConnected } from '@/platform/network';
import { Settings } from '@/settings';
import { errorTypes } from '@/ui/widgets/errorTypes';

export const tipsParams = { showBack: flag };
export const tipsCommentsParams = { elementId: id };

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    Tips: ParamsOf<typeof tipsParams> | undefined;
    TipsComments: ParamsOf<typeof tipsCommentsParams, 'elementId'>;
  }
}

const tipsPageMessage = json(record({}, { elementId: id, videoURL: text }));

/** The marketplace's web page with hiring tips. */
export class TipsStore extends ScreenBaseStore {
  /** Contains the employer's access token, so it must not be logged, shared or sent as a referrer. */
  get address(): string {
    const { access_token, token_type } = LoginModel.data.token ?? {};
    const reader = toBase64(JSON.stringify({ oauth_token: access_token, oauth_type: token_type }));
    return `${Settings.WEBSITE_URL}/employers/tips/?fromApp=true&data=${reader}`;
  }

  /** Shows the app's error view in place of the website's error page, which employers wouldn't understand. */
  async fail(): Promise<void> {
    this.showTryAgain = true;
    this.showErrorValue = (await isConnected()) ? errorTypes.SOMETHING_WENT_WRONG : errorTypes.NO_INTERNET_CONNECTION;
  }

  /** Handles a message of the web page: opens the comments on a tip, or shares a video. */
  onMessage(message: string): void {
    const { elementId, videoURL } = tipsPageMessage(message) ?? {};
    if (elementId !== undefined) navigation.navigate(RouteNames.TipsComments, { elementId });
    if (videoURL) EventTransfer.openShareIntent(`Check out this video\n${videoURL}\n\n${AppConstants.SHARE_TEXT}`);
  }
}
