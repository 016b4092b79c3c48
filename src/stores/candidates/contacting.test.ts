/*
 * Checks how messages and resumes are handed to other apps, with both link functions replaced by
 * spies so that nothing is really opened. One table parses the address that was passed on; the
 * other makes the probe fail and expects a toast instead of an opened address.
 */
import { AppConstants } from '@/core/AppConstants';
import { toast } from '@/core/showToast';
import * as links from '@/platform/links';
import { openResume, openSMS, openWhatsapp } from './contacting';

const open = jest.spyOn(links, 'openAddress').mockResolvedValue();
const canOpen = jest.spyOn(links, 'canOpen');
beforeEach(() => {
  // mockClear drops the recorded calls but keeps the resolved value set above.
  open.mockClear();
  canOpen.mockResolvedValue(true);
  toast.text = '';
});

/**
 * Unencoded, & would start a second phone field, # would cut off the rest as a fragment, and %
 * would break the decoding.
 */
const MESSAGE = 'Hi Ravi&phone=919000000000 #1,\n100% sure?';

it.each([
  ['WhatsApp', () => openWhatsapp('9876512345', MESSAGE), ['text', 'phone'], '919876512345'],
  ['the SMS composer', () => openSMS('9876512345', MESSAGE), ['body'], null],
])('passes the whole message to %s, even with special characters in a name', async (_, act, fields, phone) => {
  await act();
  const { searchParams, hash } = new URL(open.mock.lastCall![0]);
  expect([[...searchParams.keys()], hash]).toEqual([fields, '']);
  expect(searchParams.get(fields[0]!)).toBe(MESSAGE);
  expect(searchParams.get('phone')).toBe(phone);
});

it.each([
  ['WhatsApp is missing', () => openWhatsapp('98', ''), AppConstants.APPLICATION_NOT_INSTALLED],
  ['nothing can open the resume', () => openResume('odd:link'), AppConstants.INVALID_RESUME],
  ['there is no resume', () => openResume(undefined), AppConstants.INVALID_RESUME],
])('shows a toast if %s', async (_, act, words) => {
  canOpen.mockResolvedValue(false);
  await act();
  expect([open.mock.calls, toast.text]).toEqual([[], words]);
});
