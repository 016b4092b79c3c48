/*
 * Checks the tables of the languages against the English one, and the switch between them. The
 * tests share one AppStrings object whose texts a switch overwrites in place, so English is
 * restored after each test.
 */
import { AppStrings } from './AppStrings';
import { en, type Texts } from './en';

const keys = Object.keys(en) as (keyof Texts)[];

afterEach(async () => {
  await AppStrings.setLanguage('en');
});

it('starts in English', () => {
  expect(AppStrings.getLanguage()).toBe('en');
  expect(AppStrings.submit).toBe('Submit');
});

it.each([
  ['mr', /\p{Script=Devanagari}/u],
  ['hi', /\p{Script=Devanagari}/u],
  ['kn', /\p{Script=Kannada}/u],
  ['ta', /\p{Script=Tamil}/u],
  ['te', /\p{Script=Telugu}/u],
])('writes every text for "%s" in its own script, with the digits 0 to 9', async (code, script) => {
  expect(await AppStrings.setLanguage(code)).toBe(true);

  expect(AppStrings.getLanguage()).toBe(code);
  expect(keys.filter((key) => key !== 'gst' && !script.test(AppStrings[key]))).toEqual([]);
  // \p{Nd} matches the decimal digits of all scripts and the lookahead takes out 0 to 9, so a text
  // with "५" is listed and one with "5" isn't.
  expect(keys.filter((key) => /(?![0-9])\p{Nd}/u.test(AppStrings[key]))).toEqual([]);
});

it.each(['bn', '', 'constructor', null, undefined])(
  'falls back to English for the language %p, also while another language is loading',
  async (code) => {
    // Not awaited, so that the second call changes the language before these texts arrive;
    // loadTexts must then drop them.
    const former = AppStrings.setLanguage('ta');
    await Promise.all([former, AppStrings.setLanguage(code)]);

    expect(AppStrings.getLanguage()).toBe('en');
    expect(keys.filter((key) => AppStrings[key] !== en[key])).toEqual([]);
  },
);
