import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { follow } from './following';
import { leadTo, type LinkParams, routeOf, type Target } from './leadTo';
import { openSignIn } from './openAbove';
import { once } from './once';

/** The tap may have to bring the app to the front first: by then the screen that it left is drawn again. */
const AFTER_RETURN = 1500;

function targetOf(activity: string, params: LinkParams): Target | undefined {
  const route = routeOf(activity);
  if (route === RouteNames.CompanyProfile) return { route };
  if (route !== RouteNames.ViewCandidates) return route && { route, params };
  const tab = params.tab === 'contacted' ? 0 : 1;
  return { route: RouteNames.DatabasePage, params: { ...params, tab, jobpost_id: params.id } };
}

function openTarget(activity: string, params: LinkParams, userHash?: string | null): Promise<void> {
  const target = targetOf(activity, params);
  const open = async () => target && leadTo(target, userHash, AFTER_RETURN);
  if (userHash !== '') return open();
  return follow(() => {
    if (LoginModel.data.userId) return open();
    return activity === 'postjob' ? openSignIn() : undefined;
  });
}

/**
 * Follows a tapped notification. Its activity is in lower case. With an empty hash, other than without any, it
 * leads somebody who is signed out to the sign-in for a job post and nowhere else.
 */
export const navigateNotificationDeeplink = (
  activity: string,
  params: LinkParams = {},
  userHash?: string | null,
): Promise<void> => once(JSON.stringify([activity, params, userHash]), () => openTarget(activity, params, userHash));
