import { Hono } from 'hono';
import { coded, type SignedIn, signedIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { configurationOf, extraConfigurationOf } from '../records/configuration';

/** The payments API: what the employer's account may do, and what more costs. */
export const paymentsService = (marketplace: Marketplace) =>
  new Hono<SignedIn>()
    .use(signedIn(marketplace))
    .get('/employer-configuration', (c) => coded(c, configurationOf(c.get('employer'))))
    .get('/employer-configuration/extra', (c) => coded(c, extraConfigurationOf(c.get('employer'))));
