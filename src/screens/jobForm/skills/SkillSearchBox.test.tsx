/*
 * Types a skill into the search box, leaves the field, returns and picks the skill, then types
 * Devanagari letters. The skill list is observable, as the box changes it in place.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { observable } from 'mobx';
import type { SkillDTO } from '@/stores/jobForm/jobPost';
import { useMarketplace } from '@marketplace/testing';
import { SkillSearchBox } from './SkillSearchBox';

useMarketplace();

it('offers a typed skill again until it is picked, and asks for English letters', async () => {
  const skills = observable<SkillDTO>([]);
  render(
    <SkillSearchBox
      labelText="Skills"
      selectedSkills={skills}
      jobTitle="Cook"
      sector="cook"
      reportSkillSelectionChanged={() => {}}
    />,
  );
  const field = screen.getByPlaceholderText('Type to search for skills');
  // Searches the screen anew at each call and gives null if the offer is gone, where `getByRole`
  // would throw.
  const offer = () => screen.queryByRole('button', { name: 'Add + Tally' });
  fireEvent.changeText(field, 'Tally');
  await screen.findByRole('button', { name: 'Add + Tally' });
  fireEvent(field, 'blur');
  // The list closes some time after the blur, so its absence has to be awaited.
  await waitFor(() => expect(offer()).toBeNull());
  expect(skills).toHaveLength(0);

  fireEvent(field, 'focus');
  fireEvent.press(offer()!);
  expect(skills.map(({ value }) => value)).toEqual(['Tally']);
  fireEvent(field, 'focus');
  expect(offer()).toBeNull();

  fireEvent.changeText(field, 'टैली');
  screen.getByText('Entered text is invalid');
});
