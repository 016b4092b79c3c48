/*
 * Checks that a company without a founding year or staff size keeps both empty, on the screen as
 * well as in the marketplace's record after a save.
 */
import { act, render, screen } from '@testing-library/react-native';
import { getStore } from '@/core/stores/useStore';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { BasicDetailsCard } from './BasicDetailsCard';

const marketplace = useMarketplace();

it('invents no values for empty fields, also when the map saves its place', async () => {
  signInAs(4212);
  const store = getStore(CompanyProfileStore);
  await store.getData();
  render(<BasicDetailsCard />);
  // Two matches, one for each picker: year and number of employees.
  expect(screen.getAllByText('Select')).toHaveLength(2);
  await act(() => store.saveCompanyDetails(true));
  // Looks at the record on the marketplace's side, since the store alone would not show what was
  // sent.
  const { profile } = marketplace.state.employers.find(({ userId }) => userId === 4212)!;
  expect(profile).toMatchObject({ established_year: '', no_of_employees: '' });
});
