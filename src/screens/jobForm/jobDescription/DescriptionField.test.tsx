/*
 * Types a series of texts into the description field and checks what is kept of each and whether
 * the note about invalid text shows. The steps build on each other, since the note depends on what
 * was dropped before, so their order matters.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { putStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { DescriptionField } from './DescriptionField';

const NOTE = 'Entered text is invalid';

it('asks for English letters when others were dropped, and counts the blanks between them as empty', () => {
  const form = new FormController();
  putStore(FormController, form);
  form.formInputJson.job_description = 'Old text';
  render(<DescriptionField />);
  const type = (text: string) => {
    fireEvent.changeText(screen.getByLabelText('Describe The Job Role For The Staff'), text);
    return [form.formInputJson.job_description, screen.queryByText(NOTE) !== null];
  };

  expect(type('हमें एक लड़का चाहिए')).toEqual(['', true]);
  // Nothing but a blank was typed, and the kept text is still empty, so the note stays.
  expect(type(' ')).toEqual(['', true]);
  expect(type('Sells!\nfruit')).toEqual(['Sells fruit', false]);
  // The signs are dropped or replaced without a note, as none of them is a letter or digit.
  expect(type('• ₹500 – the shop’s bonus 🎉')).toEqual([' 500 - the shops bonus ', false]);
  // Digits of another script count as dropped letters, too.
  expect(type('Pays ५००')).toEqual(['Pays ', true]);
  expect(type('Sells fruit पुणे')).toEqual(['Sells fruit ', true]);
  // Without blanks the kept text is still "Sellsfruit", so the note stays. The next step makes it
  // "Sellsfrui", which ends the note.
  expect(type('Sells fruit  ')).toEqual(['Sells fruit  ', true]);
  expect(type('Sells frui')).toEqual(['Sells frui', false]);
  // Typing the old text again doesn't bring the note back, because the remembered text was given
  // up one step earlier.
  expect(type('Sells fruit')).toEqual(['Sells fruit', false]);
  // Only an error would block the next step.
  expect(form.formInputError.jobDescriptionError).toBe('');
});
