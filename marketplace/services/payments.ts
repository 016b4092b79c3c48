/*
 * Serves the signed-in employer's configuration at two paths. Both routes share one handler: the
 * sign-in middleware puts the employer on the context, and the function paired with the path
 * builds the answer from that employer and its job posts.
 */
import { Hono } from 'hono';
import { respondEncoded, type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { configurationOf, extraConfigurationOf } from '../records/configuration';
import { jobPostsOf } from '../records/reviews';

/** The employer configuration in the payments API: limits and usage of the account. */
export function paymentsService(marketplace: Marketplace) {
  const service = new Hono<SignedIn>().use(requireSignIn(marketplace));

  const parts = { '/employer-configuration': configurationOf, '/employer-configuration/extra': extraConfigurationOf };
  for (const [path, partOf] of Object.entries(parts)) {
    service.get(path, (c) => {
      const employer = c.get('employer');
      return respondEncoded(c, partOf(employer, jobPostsOf(marketplace.state, employer)));
    });
  }
  return service;
}
