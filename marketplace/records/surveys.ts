/**
 * Holds the feedback surveys as static records and decides what follows an answer. The five face
 * labels and the reasons are combined into one scale, which the surveys after a deactivated job,
 * for the older sheet and for the database share. `replyTo` scores the answer to the first of
 * these. A low score yields the key `low_score`, under which `surveys` holds the follow-up
 * question.
 */
const faces = ['Very bad', 'Bad', 'Okay', 'Good', 'Very good'];

const reasons = [
  { main_reason: 'Too few calls' },
  {
    main_reason: 'Candidates do not fit',
    response_reason_question: 'What does not fit?',
    response_reason_list: [{ main_reason: 'Experience' }, { main_reason: 'Distance' }, { main_reason: 'Other' }],
  },
  { main_reason: 'Other' },
];

/**
 * `response_id` is the position plus one, so scores run from 1 for 'Very bad' to 5 for 'Very
 * good', and `replyTo` relies on this order. An index below 3 covers the scores 1 to 3: 'Okay'
 * still asks what went wrong, although `replyTo` sends another question only after 1 and 2.
 */
const options = faces.map((response_constant, index) => ({
  response_id: index + 1,
  response_icon: `/employer/assets/img/face-${index + 1}.svg`,
  response_constant,
  response_reason_question: index < 3 ? 'What went wrong?' : 'What did you like?',
  response_click_activity: 'show_multiselect',
  response_reason_list: index < 3 ? reasons : [{ main_reason: 'Quick calls' }, { main_reason: 'Other' }],
}));

const afterDeactivation = {
  nps_question_id: 11,
  jobpost_id: 1001,
  header: 'Your feedback',
  question: 'How was hiring with Zentrovia?',
  response_type: 'range',
  response_click_activity: 'show_multiselect',
  response_list: options,
  support_ticket_question: 'Shall our support call you?',
  support_ticket_options: [
    { key: 'yes', label: 'Yes', selected: false },
    { key: 'no', label: 'No', selected: false },
  ],
};

const afterLowScore = {
  nps_question_id: 13,
  header: 'One more question',
  question: 'Would you post a job here again?',
  response_type: 'single_select',
  response_click_activity: 'save',
  response_list: [
    { response_id: 31, response_constant: 'Yes', ctaType: 'primary' },
    { response_id: 32, response_constant: 'No', ctaType: 'secondary' },
  ],
};

/** Surveys of the feedback sheet, by the event that triggers them. */
export const surveys: Record<string, object> = { deactivate_job: afterDeactivation, low_score: afterLowScore };

interface Answers {
  nps_question_id: number;
  response_list: { response_id: number | null }[];
}

/** Response to the answers of a survey: another question after a low score, otherwise thanks with a link. */
export function replyTo({ nps_question_id, response_list: [answer] }: Answers, website: string) {
  // Only the survey with id 11 is scored. Other surveys, an empty list and a null id count as 0,
  // so the ids 31 and 32 of the follow-up question can't make anyone a promoter. For survey 11, a
  // 5 gives 'promoter', a 3 gives 'passive' and a 2 asks the next question.
  const score = nps_question_id === afterDeactivation.nps_question_id ? (answer?.response_id ?? 0) : 0;
  if (score === 1 || score === 2) return { next_question: 'low_score' };
  return {
    employer_type: score > 3 ? 'promoter' : 'passive',
    description: 'Thank you for your feedback!||Here is our hiring guide.',
    link: [{ target: 'guide', label: 'guide', href: `${website}/employers/tips` }],
    closure_icon: closure.closure_icon,
  };
}

/** Survey for the older feedback sheet, which expects reasons as text instead of objects. */
export const olderSurvey = {
  nps_question_id: 12,
  question: 'How likely are you to recommend Zentrovia?',
  response_list: options.map((option) => ({
    ...option,
    response_reason_list: option.response_reason_list.map(({ main_reason }) => main_reason),
  })),
};

/**
 * Uses the `options` array itself, not a copy, so changing an option at runtime would change the
 * deactivation survey too.
 */
export const databaseSurvey = {
  question_id: 21,
  header: 'Candidate database',
  question: 'How useful are the candidates in the database?',
  response_type: 'range',
  response_list: options,
};

/**
 * `replyTo` stands above this constant but reads it only when called, after the module has been
 * evaluated.
 */
export const closure = {
  closure_icon: '/employer/assets/img/face-5.svg',
  closure_text: 'Thank you for your feedback!',
};

/**
 * Only the scores 1 to 3 get a follow-up question. As object keys they become the strings '1', '2'
 * and '3'.
 */
export const paymentRating = {
  action_id: 41,
  nps: 'payment-feedback',
  config: {
    title: 'Would you recommend Zentrovia to a friend?',
    question: 'recommendation',
    options: Object.fromEntries(
      [1, 2, 3].map((score) => [
        score,
        {
          title: 'What can we do better?',
          question: 'improvement',
          options: [
            { display: 'Prices', value: 'prices' },
            { display: 'Candidates', value: 'candidates' },
            { display: 'Support', value: 'support' },
          ],
        },
      ]),
    ),
  },
};
