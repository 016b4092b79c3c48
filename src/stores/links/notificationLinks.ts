import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { follow } from './following';
import { leadTo, type LinkParams, routeOf, type Target } from './leadTo';
import { openSignIn } from './openAbove';
import { once } from './once';

/**
 * Delay (ms) before the target opens. The tap may first have to bring the app to the front, which redraws its last
 * screen.
 */
const RETURN_DELAY = 1500;

function targetOf(activity: string, params: LinkParams): Target | undefined {
  const route = routeOf(activity);
  if (route === RouteNames.CompanyProfile) return { route };
  if (route !== RouteNames.ViewCandidates) return route && { route, params };
  const tab = params.tab === 'contacted' ? 0 : 1;
  return { route: RouteNames.DatabasePage, params: { ...params, tab, jobpost_id: params.id } };
}

function openTarget(activity: string, params: LinkParams, userHash?: string | null): Promise<void> {
  const target = targetOf(activity, params);
  const open = async () => target && leadTo(target, userHash, RETURN_DELAY);
  if (userHash !== '') return open();
  return follow(() => {
    if (LoginModel.data.userId) return open();
    return activity === 'postjob' ? openSignIn() : undefined;
  });
}

/**
 * Opens the target of a tapped notification. `activity` has to be in lower case. If nobody is signed in, a notification
 * without a hash opens the sign-in. One with an empty hash does so only if it leads to the job form.
 */
export const navigateNotificationDeeplink = (
  activity: string,
  params: LinkParams = {},
  userHash?: string | null,
): Promise<void> => once(JSON.stringify([activity, params, userHash]), () => openTarget(activity, params, userHash));
