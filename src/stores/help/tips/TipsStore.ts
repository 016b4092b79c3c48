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

/** The marketplace's page with hiring tips. It knows by its address who reads it: nothing else may hold that. */
export class TipsStore extends ScreenBaseStore {
  get address(): string {
    const { access_token, token_type } = LoginModel.data.token ?? {};
    const reader = toBase64(JSON.stringify({ oauth_token: access_token, oauth_type: token_type }));
    return `${Settings.WEBSITE_URL}/employers/tips/?fromApp=true&data=${reader}`;
  }

  /** The website's own words for it mean nothing to an employer. */
  async fail(): Promise<void> {
    this.showTryAgain = true;
    this.showErrorValue = (await isConnected()) ? errorTypes.SOMETHING_WENT_WRONG : errorTypes.NO_INTERNET_CONNECTION;
  }

  /** The page asks for the comments on a tip, or for a video to be shared. */
  onMessage(message: string): void {
    const { elementId, videoURL } = tipsPageMessage(message) ?? {};
    if (elementId !== undefined) navigation.navigate(RouteNames.TipsComments, { elementId });
    if (videoURL) EventTransfer.openShareIntent(`Check out this video\n${videoURL}\n\n${AppConstants.SHARE_TEXT}`);
  }
}
