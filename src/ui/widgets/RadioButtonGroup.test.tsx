/*
 * Checks when `RadioButtonGroup` calls `setSelection`: once on mount, and then at each tap.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { RadioButtonGroup } from './RadioButtonGroup';

const options = [
  { key: 0, text: '30 days', chipText: '10% off' },
  { key: 1, text: '60 days', chipText: '20% off' },
];

it('reports the preselected option once, and then each tapped one', () => {
  const chosen = jest.fn();
  function Plan({ preselected }: { preselected?: number }) {
    const [selection, setSelection] = useState<number | undefined>(0);
    const choose = (key: number | undefined) => {
      chosen(key);
      setSelection(key);
    };
    return <RadioButtonGroup options={options} selection={selection} setSelection={choose} preselected={preselected} />;
  }
  // The state starts with key 0, so 60 days can only be checked if the call on mount has reached
  // it.
  const { rerender } = render(<Plan preselected={1} />);
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('60 days');
  expect(screen.queryByText('20% off')).toBeNull();

  // A new `preselected` after the mount must not cause a call, or the list below would have an
  // extra [0]. The second [1] is the tap on 60 days, which is reported although that option is
  // already selected.
  rerender(<Plan preselected={0} />);
  fireEvent.press(screen.getByText('60 days'));
  fireEvent.press(screen.getByText('30 days'));
  expect(chosen.mock.calls).toEqual([[1], [1], [0]]);
});

it('clears the selection if no option is preselected', () => {
  const setSelection = jest.fn();
  render(<RadioButtonGroup options={[]} selection={1} setSelection={setSelection} scrollable={false} />);
  expect(setSelection.mock.calls).toEqual([[undefined]]);
});
