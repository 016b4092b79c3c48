import { Hono } from 'hono';
import { type SignedIn, signedIn } from '../answers';
import type { Marketplace } from '../marketplace';

/** The job-posting service. */
export const jobPostingService = (marketplace: Marketplace) =>
  new Hono<SignedIn>().get('/document-banner-details', signedIn(marketplace), (c) =>
    c.json({
      should_show_document_upload_cta: c.get('employer').isRestricted,
      redirect_url: `${new URL(c.req.url).origin}/upload-documents`,
    }),
  );
