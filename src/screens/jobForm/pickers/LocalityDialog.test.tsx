import { render } from '@testing-library/react-native';
import { useMarketplace } from '@marketplace/testing';
import { LocalityDialog } from './LocalityDialog';

useMarketplace();

it('goes on offering the localities of its own job’s city when another form asks for those of its', async () => {
  const open = (city: string) => render(<LocalityDialog city={city} onSelected={() => {}} onRequestClose={() => {}} />);
  const ofPune = open('pune');
  await ofPune.findByText('Kothrud');
  await open('delhi').findByText('Okhla');
  ofPune.getByText('Kothrud');
});
