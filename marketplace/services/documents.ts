/*
 * Shows a page with a single button, and accepts the company's documents when it is pressed. The
 * form has no action, so it posts to the address of the page itself, which keeps the employer's id
 * in the path. Accepting ends the hold on the account and sends job posts that were refused for
 * missing documents back to review.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from '../local/page';
import type { Marketplace } from '../marketplace';
import { reviewIfVisible } from '../records/reviews';

/** The page for a company's documents. No file is chosen on it: its button accepts them at once. */
export const documentService = (marketplace: Marketplace) =>
  new Hono()
    .get('/upload-documents/:employer', (c) =>
      c.html(
        page(
          'Upload documents',
          html`<section>
            <p>The local marketplace needs no file. It accepts your company documents at once.</p>
            <form method="post"><button>Accept the documents</button></form>
          </section>`,
        ),
      ),
    )
    .post('/upload-documents/:employer', (c) => {
      const { state } = marketplace;
      // The path holds text and user ids are numbers. Text that isn't a number becomes NaN,
      // matches nobody and ends in a 404.
      const employer = state.employers.find(({ userId }) => userId === Number(c.req.param('employer')));
      if (!employer) return c.notFound();
      // Cleared before the loop, so the reviews start with the account already released.
      employer.isRestricted = false;
      // Posts refused for another reason stay refused, since documents don't settle those.
      for (const job of state.jobPosts)
        if (job.employerId === employer.userId && job.rejection === 'consultancy_new_check')
          reviewIfVisible(state, job);
      return c.html(
        page(
          'Documents accepted',
          html`<section>
            <p>If your account was on hold, it is released. The refused job post is under review again.</p>
            <p>Go back to the app, and reload the job list to see it.</p>
          </section>`,
        ),
      );
    });
