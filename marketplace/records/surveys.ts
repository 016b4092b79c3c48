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

const options = faces.map((response_constant, index) => ({
  response_id: index + 1,
  response_icon: `/employer/assets/img/face-${index + 1}.svg`,
  response_constant,
  response_reason_question: index < 3 ? 'What went wrong?' : 'What did you like?',
  response_click_activity: 'show_multiselect',
  response_reason_list: index < 3 ? reasons : [{ main_reason: 'Quick calls' }, { main_reason: 'Other' }],
}));

/** The question set of the feedback sheet. */
export const survey = {
  nps_question_id: 11,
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

/** The older sheet takes plain reasons. */
export const olderSurvey = {
  nps_question_id: 12,
  question: 'How likely are you to recommend Zentrovia?',
  response_list: options.map((option) => ({
    ...option,
    response_reason_list: option.response_reason_list.map(({ main_reason }) => main_reason),
  })),
};

export const databaseSurvey = {
  question_id: 21,
  header: 'Candidate database',
  question: 'How useful are the candidates in the database?',
  response_type: 'range',
  response_list: options,
};

export const closure = {
  closure_icon: '/employer/assets/img/face-5.svg',
  closure_text: 'Thank you for your feedback!',
};
