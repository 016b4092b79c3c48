/*
 * Takes a new employer from the first start to a submitted job post, with no stored sign-in to
 * begin from. It finds controls by their accessible names, as each step waits for the next one to
 * appear. At the end it compares the marketplace's records and the phone's encrypted storage with
 * what was typed.
 */
import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { storageKeys } from '@/core/session/keys';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../jest/waitFor';
import { phone } from './nativeModules';
import { enter, openApp, press, pressBack, see } from './steps';

const marketplace = useMarketplace();
const PHONE = '8123456789';

test('A newcomer signs in with a code from an SMS, and posts the first job', async () => {
  // The icon of the language button can't load in this walk, so the check of the width below shows
  // that the button keeps its size without the picture.
  marketplace.fail('*/choose_language.svg', { drop: true });
  await openApp();
  await press('Select');
  const languages = await waitFor(() => screen.getByRole('button', { name: 'Select Language' }));
  // The button has only this icon. Without its size, nobody could tap it.
  expect(languages.findAll(({ props }) => StyleSheet.flatten(props.style)?.width === 40)).not.toEqual([]);
  await press('I want to hire');
  await press('Allow notifications');
  await enter('Mobile Number', PHONE);
  await press('Proceed');
  // The boxes for the code appear after the request for it. Reading the code earlier could find no
  // SMS yet.
  await waitFor(() => screen.getByLabelText('Enter OTP 1'));
  const code = marketplace.codeSentTo(PHONE)!;
  // Each box takes one digit, and their labels count from 1: the digit at index 0 goes into "Enter
  // OTP 1".
  for (const [index, digit] of [...code].entries()) await enter(`Enter OTP ${index + 1}`, digit);
  await press('Post your first job for free');

  await enter('I Want To Hire A', 'deliv');
  await press('Delivery Boy');
  await press(/^In The City/);
  await press('Delhi');
  await press(/^For The Locality/);
  await enter('Search', 'okh');
  await press('Okhla');
  await enter('No Of Staff I Need', '1');
  await press('Next');

  await press(/^Minimum Experience/);
  await press('1 year');
  await press('3 years');
  await enter('Type to search for skills', 'Route');
  await press('Route knowledge');
  await press('2 wheeler', 'checkbox');
  await press('No', 'radio');
  await press('Monday to Friday', 'radio');
  await press('Next');

  await enter('Name Of My Company', 'Rosy Bakery');
  // Returns to the former step and comes forward again without retyping the company's name. The
  // comparison of company_name at the end therefore also proves that the form keeps its entries.
  pressBack();
  await press('Monday to Friday', 'radio');
  await press('Next');
  await enter('Contact Person / Recruiter Name', 'Rosy');
  await enter('Email Id', 'rosy@example.test');
  await enter('My Company Address', '12 Okhla Market Road');
  await press('Submit');
  await enter('Password', 'bakery123');
  await enter('Confirm Password', 'bakery123');
  await press('Submit');
  await press('Skip');
  await see('Job sent to approval');
  expect(marketplace.state.jobPosts[0]!.form).toMatchObject({ job_title: 'Delivery Boy', company_name: 'Rosy Bakery' });
  const { userId } = marketplace.state.employers.find((employer) => employer.phone === PHONE)!;
  expect(phone.secrets.get(storageKeys.LOGIN_DATA)).toContain(`"userId":${userId}`);
});
