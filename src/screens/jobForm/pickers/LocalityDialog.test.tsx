/*
 * Checks that two locality dialogs open at once don't share their lists.
 */
import { render } from '@testing-library/react-native';
import { useMarketplace } from '@marketplace/testing';
import { LocalityDialog } from './LocalityDialog';

useMarketplace();

it('keeps showing the localities of its own city when another form loads those of a second city', async () => {
  const open = (city: string) => render(<LocalityDialog city={city} onSelected={() => {}} onRequestClose={() => {}} />);
  const ofPune = open('pune');
  await ofPune.findByText('Kothrud');
  await open('delhi').findByText('Okhla');
  // `getByText` throws if nothing matches, so this line is the assertion.
  ofPune.getByText('Kothrud');
});
