import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { follow } from './following';
import { leadTo, type LinkParams, routeOf, type Target } from './leadTo';

/** The tap may have to bring the app to the front first: by then the screen that it left is drawn again. */
const AFTER_RETURN = 1500;

function targetOf(activity: string, params: LinkParams): Target | undefined {
  const route = routeOf(activity);
  if (route === RouteNames.CompanyProfile) return { route };
  if (route !== RouteNames.ViewCandidates) return route && { route, params };
  const tab = params.tab === 'contacted' ? 0 : 1;
  return { route: RouteNames.DatabasePage, params: { ...params, tab, jobpost_id: params.id } };
}

/**
 * Follows a tapped notification. Its activity is in lower case. With an empty hash, other than without any, it
 * leads to the sign-in for a job post and nowhere else.
 */
export async function navigateNotificationDeeplink(
  activity: string,
  params: LinkParams = {},
  userHash?: string | null,
): Promise<void> {
  const target = targetOf(activity, params);
  if (userHash !== '') return target && leadTo(target, userHash, AFTER_RETURN);
  if (activity === 'postjob') await follow(() => navigation.navigateAndReset(RouteNames.Login));
}
