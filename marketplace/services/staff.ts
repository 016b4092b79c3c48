/*
 * Keeps an employer's staff, the payments to them, their working days and their attendance. Staff,
 * payments and attendance of all employers share lists in the state, so the handlers narrow these
 * to the signed-in employer. Payments and attendance are matched by staff id, and whose they are
 * follows from the staff list. Each route needs both the API key and a sign-in.
 */
import { Hono } from 'hono';
import { requireApiKey, type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { localDay } from '../records/dates';
import { nextIdOf } from '../records/nextIdOf';
import type { Attendance, StaffPayment } from '../records/staff';
import { pageOf } from './listPage';

export function staffService(marketplace: Marketplace) {
  const staffOf = (userId: number) => marketplace.state.staff.filter(({ employerId }) => employerId === userId);
  // Returns a filter for payments or attendance entries. The ids are collected once, when the
  // filter is made, so staff added later need a new filter.
  const isOwn = (userId: number) => {
    const ids = new Set(staffOf(userId).map(({ id }) => id));
    return ({ staff }: { staff: number }) => ids.has(staff);
  };

  return new Hono<SignedIn>()
    .use(requireApiKey, requireSignIn(marketplace))
    .get('/onboarding/staff', (c) => {
      const { staff_id, search_term = '' } = c.req.query();
      // Both conditions are optional: without a staff id everyone passes the first, and an empty
      // search term is part of every name.
      const found = staffOf(c.get('employer').userId).filter(
        ({ id, name }) =>
          (!staff_id || id === Number(staff_id)) && name.toLowerCase().includes(search_term.toLowerCase()),
      );
      return c.json({ results: pageOf(found, c.req.query()) });
    })
    .post('/onboarding/staff', async (c) => {
      const { userId } = c.get('employer');
      const requested = await c.req.json<{ name: string; phone_no: string; email?: string }[]>();
      const known = new Set(staffOf(userId).map(({ phone_no }) => phone_no));
      // A person fails if this employer already has the number, or if it isn't exactly ten digits.
      // Staff of other employers may have the same number.
      const failures = requested.filter(({ phone_no }) => known.has(phone_no) || !/^\d{10}$/.test(phone_no));
      const { staff } = marketplace.state;
      for (const person of requested) {
        // `includes` compares by identity, which works because `failures` holds the very objects
        // of the request. The id and the employer come after the spread, so values in the body
        // can't replace them.
        if (!failures.includes(person)) staff.push({ ...person, id: nextIdOf(staff), employerId: userId });
      }
      return c.json({ success_count: requested.length - failures.length, failure_count: failures.length, failures });
    })
    .get('/payment/transaction', (c) => {
      // Without the parameter this is NaN, which lets the payments of all the employer's staff
      // through.
      const staff = Number(c.req.query('staff'));
      const found = marketplace.state.staffPayments
        .filter(isOwn(c.get('employer').userId))
        .filter((payment) => !staff || payment.staff === staff);
      const month = found.filter(({ date }) => date.startsWith(localDay().slice(0, 7)));
      // The sum covers all matching payments of the month, not just those on the returned page.
      // Amounts are converted because adding text would join it.
      const sum_current_month = month.reduce((sum, { amount }) => sum + Number(amount), 0);
      return c.json({ results: { ...pageOf(found, c.req.query()), sum_current_month } });
    })
    .post('/payment/transaction', async (c) => {
      const { staffPayments } = marketplace.state;
      const requested = await c.req.json<({ staff_ids: number[] } & Omit<StaffPayment, 'id' | 'staff'>)[]>();
      const own = new Set(staffOf(c.get('employer').userId).map(({ id }) => id));
      // Everything is checked before anything is stored, so one wrong payment rejects the whole
      // request.
      if (
        !requested.every(({ staff_ids, amount }) => amount && staff_ids.length && staff_ids.every((id) => own.has(id)))
      ) {
        return c.json({ error: 'A payment needs an amount and somebody of your staff' }, 400);
      }
      for (const { staff_ids, ...payment } of requested) {
        // Each person gets a separate payment with the full amount: 500 for two people makes two
        // payments of 500. New payments go to the front, and the id is computed anew for each
        // because the list has grown.
        for (const staff of staff_ids) staffPayments.unshift({ ...payment, staff, id: nextIdOf(staffPayments) });
      }
      return c.json({});
    })
    .get('/attendance/schedule', (c) => {
      const recurrences = marketplace.state.workingDays.get(c.get('employer').userId);
      return recurrences ? c.json({ recurrences }) : c.json({ error: 'There is no schedule yet' }, 404);
    })
    .on(['POST', 'PUT'], '/attendance/schedule', async (c) => {
      const { recurrences } = await c.req.json<{ recurrences: string[] }>();
      // Replaces the whole schedule, so POST and PUT have the same effect.
      marketplace.state.workingDays.set(c.get('employer').userId, recurrences);
      return c.json({ recurrences });
    })
    .get('/attendance', (c) => {
      const { date, staff, date_range = '' } = c.req.query();
      const { userId } = c.get('employer');
      const { attendance } = marketplace.state;
      // Without `staff`, the answer covers all staff on one day. With it, the answer covers one
      // person over a range of days.
      if (!staff) {
        // Staff members without an entry on that day get an empty one.
        const result = staffOf(userId).map(
          ({ id, name }) =>
            attendance.find((entry) => entry.staff === id && entry.date === date) ?? {
              id: null,
              staff: id,
              staff_name: name,
              status: null,
              date,
            },
        );
        return c.json({ result });
      }
      // The range is two days with a comma between them, both included, and they are compared as
      // text. Without a range the end is empty, and no dated entry matches.
      const [from = '', to = ''] = date_range.split(',');
      const result = attendance
        .filter(isOwn(userId))
        .filter((entry) => entry.staff === Number(staff) && entry.date >= from && entry.date <= to);
      return c.json({ result });
    })
    .put('/attendance', async (c) => {
      const { attendance } = marketplace.state;
      const date = c.req.query('date') ?? localDay();
      const requested = await c.req.json<Omit<Attendance, 'date'>[]>();
      // Entries for people who aren't the employer's staff are left out and reported as failures,
      // while the others are still stored.
      const own = requested.filter(isOwn(c.get('employer').userId));
      for (const { staff, staff_name, status } of own) {
        // Keeps one entry for each person and day. A second request for the same day changes just
        // the status and keeps the id.
        const known = attendance.find((entry) => entry.staff === staff && entry.date === date);
        if (known) known.status = status;
        else attendance.push({ id: nextIdOf(attendance), staff, staff_name, status, date });
      }
      return c.json({ failure_count: requested.length - own.length });
    });
}
