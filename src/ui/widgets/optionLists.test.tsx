/*
 * Checks how option lists handle taps, preselection, and disabled or hidden options. Both
 * components write `selected` into the caller's own option objects and then call `setOptions`, so
 * the tests look at the objects as well as at the calls. They differ in what they pass on: the
 * radio buttons give back the same array, the checkboxes a new one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CheckboxGroup } from './CheckboxGroup';
import { RadioButtonGroupV2 } from './RadioButtonGroupV2';

/**
 * Creates new objects for each test, because the components change them. The values 0, 1 and "1"
 * reveal comparisons that take 0 for missing or ignore the type.
 */
const makeOptions = () => [
  { label: 'Any', value: 0, selected: true },
  { label: 'Day shift', value: 1, selected: false, disabled: true },
  { label: 'Night shift', value: '1', selected: false },
  { label: 'Old shift', value: 3, selected: false, hideOption: true },
];

describe('radio buttons', () => {
  it('change `selected` of the given options, and render again although the array is the same', () => {
    const options = makeOptions();
    const setOptions = jest.fn();
    render(<RadioButtonGroupV2 options={options} setOptions={setOptions} />);
    fireEvent.press(screen.getByText('Night shift'));
    expect(options.map(({ selected }) => selected)).toEqual([false, false, true, false]);
    expect(setOptions.mock.calls[0][0]).toBe(options);
    // The array that was passed on is the same one, so this shows that the component renders again
    // by itself.
    expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Night shift');
  });

  // A preselection of 1 selects the number and not "1", even though that option is disabled. An
  // unknown value clears the selection and is reported, too. Nothing is reported if the value is
  // already selected.
  it.each([
    { preselection: 1, selected: [1], reports: 1 },
    { preselection: 'gone', selected: [], reports: 1 },
    { preselection: 0, selected: [0], reports: 0 },
  ])('with the preselected value $preselection', ({ preselection, selected, reports }) => {
    const options = makeOptions();
    const setOptions = jest.fn();
    const { rerender } = render(
      <RadioButtonGroupV2 options={options} setOptions={setOptions} preselection={preselection} />,
    );
    // A later preselection has no effect: the option with the value 3 stays unselected, and no
    // further report is made.
    rerender(<RadioButtonGroupV2 options={options} setOptions={setOptions} preselection={3} />);
    expect(options.filter((option) => option.selected).map(({ value }) => value)).toEqual(selected);
    expect(setOptions).toHaveBeenCalledTimes(reports);
  });
});

it('checkboxes change `selected` of the given options, and pass on a new array of the same objects', () => {
  const options = makeOptions();
  const setOptions = jest.fn();
  render(<CheckboxGroup options={options} setOptions={setOptions} />);
  fireEvent.press(screen.getByText('Night shift'));
  fireEvent.press(screen.getByText('Any'));
  // "Night shift" was switched on and "Any" off, each without touching the other options.
  expect(options.map(({ selected }) => selected)).toEqual([false, false, true, false]);
  const [list] = setOptions.mock.calls[0];
  expect(list).not.toBe(options);
  // Compares by identity, so copies of the options would fail here.
  expect(list.every((option: unknown, position: number) => option === options[position])).toBe(true);
});

// `takes` lists the labels whose tap leads to a call of `setOptions`. `disabled` on a single
// option blocks checkboxes but not toggle buttons, while `disabled` on the list blocks the toggle
// buttons, too.
it.each([
  { draws: 'checkboxes', List: CheckboxGroup, type: 'checkbox', disabled: false, takes: ['Any', 'Night shift'] },
  {
    draws: 'toggle buttons',
    List: CheckboxGroup,
    type: 'button',
    disabled: false,
    takes: ['Any', 'Day shift', 'Night shift'],
  },
  { draws: 'disabled toggle buttons', List: CheckboxGroup, type: 'button', disabled: true, takes: [] },
  { draws: 'disabled radio buttons', List: RadioButtonGroupV2, type: 'radio', disabled: true, takes: [] },
  {
    draws: 'full-width rows, which ignore `hideOption` and `disabled`,',
    List: RadioButtonGroupV2,
    type: 'button',
    disabled: true,
    takes: ['Any', 'Day shift', 'Night shift', 'Old shift'],
  },
])('$draws react only to taps on $takes', ({ List, type, disabled, takes }) => {
  const setOptions = jest.fn();
  const options = makeOptions();
  render(<List options={options} setOptions={setOptions} type={type} disabled={disabled} />);
  // Taps the options one after the other and keeps those that caused a call. The mock is cleared
  // before each tap, so an earlier call doesn't count for the next option. A hidden option has no
  // text to tap and counts as not taken.
  const taken = options.filter(({ label }) => {
    const text = screen.queryByText(label);
    setOptions.mockClear();
    if (text) fireEvent.press(text);
    return setOptions.mock.calls.length > 0;
  });
  expect(taken.map(({ label }) => label)).toEqual(takes);
});
