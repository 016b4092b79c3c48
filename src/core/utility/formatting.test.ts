/*
 * Pins down how amounts, times and names are written for display, and how tax and payment method
 * are worked out. The tables pass each input to one helper and compare the exact result, so a
 * changed space or decimal fails. Amounts may arrive as numbers or as numeric text, and both
 * appear in the rows. The office-hours test sets a fake clock, because that helper takes no time
 * as an argument.
 */
import { emptyUserConfig } from '../session/UserConfig';
import { costOf, getFormattedRs, getNumberToINRFormate, getPaymentMethod, gstOn, sumOf, withGst } from './amounts';
import { formattedTime, isWithInOfficeHours } from './clock';
import { capitalize, capitalizeFirstWord, generateMessage, showInitials, toReplaceUnderscoreBySpace } from './labels';

// The last three digits form one group and those before them go in pairs. Decimals stay as given:
// 2500.5 isn't padded to 2,500.50.
test.each([
  [0, '0'],
  [100, '100'],
  [1000, '1,000'],
  [56789, '56,789'],
  [100000, '1,00,000'],
  [9876543210, '9,87,65,43,210'],
  [2500.5, '2,500.5'],
  ['7654321.891', '76,54,321.891'],
])('groups the digits of %p', (amount, text) => {
  expect(getFormattedRs(amount)).toBe(text);
});

// The unit is chosen before rounding, so 99999 becomes 99.999 and then "100.00k", not "1lakhs".
// Whole results lose their decimals. Amounts below 1000, negative ones and those from 10000000 up
// stay unshortened.
test.each([
  [999.5, '999.5'],
  [1000, '1k'],
  [12125, '12.13k'],
  ['15500', '15.50k'],
  [99999, '100.00k'],
  [100000, '1lakhs'],
  [9999999, '100.00lakhs'],
  [10000000, '10000000'],
  [-5000, '-5000'],
  [undefined, ''],
])('shortens the salary %p', (amount, text) => {
  expect(getNumberToINRFormate(amount)).toBe(text);
});

test('a job post is paid from a wallet that holds more than ₹50', () => {
  const method = (employer_type: string, wallet_balance?: number) =>
    getPaymentMethod({ ...emptyUserConfig(), employer_type, employer_configuration: { wallet_balance } });
  // A missing balance still counts as payable from the wallet; a balance of exactly 50 doesn't.
  expect([method('wallet', 51), method('wallet'), method('wallet', 50), method('corporate', 51)]).toEqual([
    'offline_pending',
    'offline_pending',
    'online',
    'online',
  ]);
  // Without the whole configuration the result differs from that for a missing balance inside it.
  expect(getPaymentMethod({ ...emptyUserConfig(), employer_type: 'wallet', employer_configuration: undefined })).toBe(
    'online',
  );
});

// Only the start or whitespace begins a word for `capitalize`, so the letters after an apostrophe
// or hyphen stay small. Empty pieces survive the split: "a__b" gets two spaces, while a leading
// space adds no initial.
test.each([
  [capitalize, 'NEW  DELHI', 'New  Delhi'],
  [capitalize, "o'neil mumbai-pune", "O'neil Mumbai-pune"],
  [capitalizeFirstWord, 'sales Executive', 'Sales Executive'],
  [toReplaceUnderscoreBySpace, 'andheri_west', ' Andheri West'],
  [toReplaceUnderscoreBySpace, 'a__b', ' A  B'],
  [showInitials, ' blue river foods', 'BRF'],
  [showInitials, '', ''],
])('%p converts %p to %p', (write, text, label) => {
  expect(write(text)).toBe(label);
});

// In a replacement string, "$&" would stand for the matched text and yield "Hi candidate_name
// Rao". The name must therefore be inserted by a function.
test('inserts a name as it is into the first placeholder of a message', () => {
  expect(generateMessage('Hi candidate_name,<br/>candidate_name<br/>', '$& Rao')).toBe('Hi $& Rao,\ncandidate_name\n');
});

test.each([
  ['00:05', '12:05 AM'],
  ['09:30', '09:30 AM'],
  ['12:00', '12:00 PM'],
  ['21:07', '09:07 PM'],
])('shows %s as %s', (time, text) => {
  // A date-time without a zone is read as local time, so the expected texts hold in any time zone.
  const date = new Date(`2024-03-07T${time}:00`);
  expect(formattedTime(date.getTime())).toBe(text);
  expect(formattedTime(date, true)).toBe(`2024-03-07 ${text}`);
});

test('the office is open from 10 to 19 o’clock', () => {
  const isOpenAt = (time: string) => {
    jest.useFakeTimers({ now: new Date(`2024-03-07T${time}`) });
    return isWithInOfficeHours();
  };
  // Opening time is inclusive and closing time exclusive.
  expect(['09:59:59', '10:00:00', '18:59:59', '19:00:00'].map(isOpenAt)).toEqual([false, true, true, false]);
  jest.useRealTimers();
});

// Half a paisa is rounded up: 18 percent of 100.25 is 18.045, which gives 18.05 and a total of
// 118.3. A missing percentage means no tax.
test.each([
  [499, 18, 89.82, 588.82],
  [1000, 18, 180, 1180],
  [100.25, 18, 18.05, 118.3],
  [69.5, 5, 3.48, 72.98],
  [250, undefined, 0, 250],
])('rounds the GST on %p at %p percent to the paisa', (amount, percent, gst, total) => {
  expect([gstOn(amount, percent), withGst(amount, percent)]).toEqual([gst, total]);
});

// Plain arithmetic gives 0.30000000000000004 for 0.1 + 0.2, and 434.99999999999994 for 4.35 * 100.
// The comparison is exact, so such remainders would fail.
test('adds and multiplies amounts without losing a paisa', () => {
  expect([sumOf(0.1, 0.2), sumOf(1.1, -0.3), costOf(4.35, 100), costOf(19.99, 3)]).toEqual([0.3, 0.8, 435, 59.97]);
});
