/*
 * Checks that a row of the further actions sheet calls the store with the right candidate and
 * action. The sheet is opened through the taps object before rendering.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { getStore } from '@/core/stores/useStore';
import { MatchedCandidateStore } from '@/stores/candidates/tabStores';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { CandidateTaps } from './CandidateTaps';
import { ListSheets } from './ListSheets';

it.each([
  ['View Resume', 'RESUME'],
  ['SMS', 'SMS'],
])('"%s" in the sheet with further actions starts the action %s', (row, action) => {
  const taps = new CandidateTaps(new MatchedCandidateStore(), getStore(HomeStore));
  // The replaced method resolves at once, so the press sends no request and its arguments can be
  // compared.
  const contact = jest.spyOn(taps.store, 'callGetCandidateDetailAPI').mockResolvedValue();
  taps.onTapMore(7);
  render(<ListSheets taps={taps} />);
  fireEvent.press(screen.getByText(row));
  expect(contact.mock.calls).toEqual([[7, action]]);
});
