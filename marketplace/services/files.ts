/*
 * Turns stored records into something a browser can open: a CSV text for an export, and HTML pages
 * for an invoice or a person. Each route finds its record by the last part of the path and answers
 * "not found" if there is none.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { inRupees } from '@/core/utility/amounts';
import { page } from '../local/page';
import type { Marketplace } from '../marketplace';
import { people } from '../records/people';
import { GST_PERCENT } from '../records/plans';

/** Downloads and pages that other services link to: exported candidates, invoices and résumés. */
export const fileService = (marketplace: Marketplace) =>
  new Hono()
    .get('/exports/:name', (c) => {
      const file = marketplace.state.exports.get(c.req.param('name'));
      // An export that is still being prepared gets the same answer as an unknown one, so a client
      // can simply try again later.
      if (!file || file.readyAt > Date.now()) return c.notFound();
      // Rows follow the order of `people`, not of `file.ids`, and an id without a person gives no
      // row.
      const rows = people
        .filter(({ id }) => file.ids.includes(id))
        .map(({ name, phone, location }) => [name, phone, location]);
      // The header row comes first in the list, so an export without candidates still has its
      // column names.
      const text = [['Name', 'Phone number', 'Location'], ...rows].map((row) => row.join(',')).join('\n');
      return c.text(text, 200, { 'Content-Type': 'text/csv', 'Content-Disposition': 'attachment' });
    })
    .get('/invoices/:id', (c) => {
      const paid = marketplace.state.transactions.find(({ orderId }) => orderId === c.req.param('id'));
      if (!paid) return c.notFound();
      // The `html` tag escapes inserted values. If the amount is missing or 0, only the
      // transaction type is printed.
      return c.html(
        page(
          'Invoice',
          html`<section>
            <p>${paid.orderId}</p>
            <p>${paid.amount ? `${paid.type}: ${inRupees(paid.amount)}` : paid.type}</p>
            <p>Price: ${inRupees(paid.price)}, and ${GST_PERCENT}% GST</p>
          </section>`,
        ),
      );
    })
    .get('/resumes/:id', (c) => {
      // The path holds text, so it is converted before the comparison. Text that isn't a number
      // becomes NaN, which equals no id and leads to "not found".
      const person = people.find(({ id }) => id === Number(c.req.param('id')));
      if (!person) return c.notFound();
      return c.html(
        page(
          person.name,
          html`<section>
            <p>${person.age} years, ${person.location}</p>
            <p>Speaks ${person.languages.join(', ')}</p>
          </section>`,
        ),
      );
    });
