/*
 * Checks the pure functions that turn a response option into checkboxes, follow-up pages and
 * finally the request's reasons, and the one that splits the closing text. No sheet or marketplace
 * is involved.
 */
import type { NpsResponseOption } from '@/api/endpoints/feedback';
import { closingTextOf, followUpPagesOf, reasonChoicesOf, reasonsAnswer } from './npsAnswers';

/**
 * "Other" comes first here to show that it is moved to the end.
 */
const bad: NpsResponseOption = {
  response_id: 1,
  response_reason_list: [
    { main_reason: 'Other' },
    { main_reason: 'Few calls', response_reason_list: [{ main_reason: 'A week', response_reason_list: ['kept'] }] },
    { main_reason: 'Price' },
    { main_reason: 'Candidates', response_reason_list: [{ main_reason: 'Others' }, { main_reason: 'Distance' }] },
  ],
};

/** The request's reasons after ticking `reasons`, and `followUps` on the pages after that. */
function answer(reasons: string[], followUps: string[] = []) {
  const choices = reasonChoicesOf(bad);
  for (const choice of choices) choice.selected = reasons.includes(choice.key);
  // The reasons must be ticked before this, since only ticked reasons get a page.
  const pages = followUpPagesOf(choices);
  for (const choice of pages.flat()) choice.selected = followUps.includes(choice.key);
  return reasonsAnswer(choices, pages);
}

/**
 * A reason without follow-ups has no list and an empty text; one with a page has a list, even an
 * empty one, and null until text is stored.
 */
const plain = (main_reason: string) => ({ main_reason, response_reason_list: null, openFeedback: '' });
const page = (main_reason: string, ...response_reason_list: object[]) => ({
  main_reason,
  response_reason_list,
  openFeedback: null,
});

it.each([
  [[], [], []],
  [['Other', 'Price'], [], [plain('Price'), plain('Other')]],
  [['Price', 'Candidates', 'Few calls'], [], [page('Few calls'), page('Candidates'), plain('Price')]],
  [
    ['Candidates', 'Few calls'],
    ['A week', 'Others', 'Distance'],
    [
      page('Few calls', { main_reason: 'A week', response_reason_list: ['kept'] }),
      page('Candidates', { main_reason: 'Others' }, { main_reason: 'Distance' }),
    ],
  ],
])('sends the reasons %j with the follow-ups %j', (reasons, followUps, sent) =>
  expect(answer(reasons, followUps)).toEqual(sent),
);

// Null means that there was nothing to choose from, while an empty list means that nothing was
// ticked.
it('sends null if there are no reasons to choose from', () => {
  expect(reasonsAnswer(reasonChoicesOf({ response_id: 2 }), [])).toBeNull();
});

const link = { target: 'guide', label: 'hiring guide', href: 'https://web.test/g' };

// With nothing after "||", the heading becomes the only piece. In the last texts the full stop is
// dropped first, so that "guide." can equal the target "guide".
it.each([
  [undefined, link, undefined, []],
  ['Thank you', link, undefined, ['Thank you']],
  ['Thank you||', link, undefined, ['Thank you']],
  ['Thank you||Read our guide.', link, 'Thank you', ['Read', 'our', 'hiring guide*']],
  ['Thank you||Read our guide.', undefined, 'Thank you', ['Read', 'our', 'guide']],
])('splits the closing text %j', (description, known, heading, pieces) => {
  const text = closingTextOf(description, known);
  expect(text.heading).toBe(heading);
  // The star marks the piece that carries the link.
  expect(text.pieces.map((piece) => piece.text + (piece.link ? '*' : ''))).toEqual(pieces);
});
