/*
 * Turns people into the candidates that an employer sees for a job post, and keeps what the
 * employer did with them. Unlocks, statuses and feedback live in `state.contacts`, one record for
 * each pair of job post and person; the remaining values are computed from the ids and the job
 * post on each call. `candidatesOf` selects the people for a tab, and `candidateRecord` turns one
 * of them into the listed form. Phone number and résumé are shown only after an unlock by the
 * employer or a call from the candidate.
 */
import {
  activeDaysAgo,
  callersOf,
  distanceTo,
  matchedOf,
  matchScoreOf,
  missedCallersOf,
  respondersOf,
  skillsOf,
} from './audience';
import { daysFromNow } from './dates';
import type { Employer } from './employers';
import type { JobPost } from './jobPosts';
import { people, type Person } from './people';
import { pick } from './pick';
import type { State } from './state';
import { NOT_VERIFIED, unlockRefusal } from './unlockRefusal';

/** What an employer did with one candidate of a job post. */
export interface Contact {
  /**
   * Together with `personId` this identifies the record.
   */
  jobId: number;
  employerId: number;
  personId: number;
  /**
   * Time in milliseconds, which the search compares with `Date.now()`. Absent until the candidate
   * is unlocked, since a record can exist for a status or feedback alone.
   */
  unlockedAt?: number;
  /**
   * One of the codes in `statuses`.
   */
  status?: string;
  feedback?: { action_taken?: string; feedback?: string; feedback_id: number };
}

/**
 * Selects the list in `candidatesOf`. The search also sorts `responses` differently by default.
 */
export type Tab = 'responses' | 'matched' | 'unlocked';

/**
 * 0 gives "today" and 1 "yesterday". Higher numbers fall outside the array, so 5 gives "5 days
 * ago".
 */
const daysAgo = (days: number) => ['today', 'yesterday'][days] ?? `${days} days ago`;

/** The contact record of a job post and a candidate. A missing one is created. */
export function contactOf(state: State, job: JobPost, personId: number): Contact {
  const known = state.contacts.find((contact) => contact.jobId === job.id && contact.personId === personId);
  if (known) return known;
  const contact = { jobId: job.id, employerId: job.employerId, personId };
  // The stored object itself is returned, so changes that a caller makes to it are kept in the
  // state.
  state.contacts.push(contact);
  return contact;
}

/** An employer's latest unlock of a candidate, for any job post. */
const latestUnlockOf = (state: State, employerId: number, personId: number) =>
  state.contacts.findLast(
    (known) => known.employerId === employerId && known.personId === personId && known.unlockedAt,
  );

/**
 * Counts unlocks for this job post only, unlike `latestUnlockOf`. The result follows the order of
 * `people`, not the time of the unlocks.
 */
export const unlockedOf = (state: State, job: JobPost): Person[] =>
  people.filter(({ id }) =>
    state.contacts.some((known) => known.jobId === job.id && known.personId === id && known.unlockedAt),
  );

export const candidatesOf: Record<Tab, (state: State, job: JobPost) => Person[]> = {
  responses: (_, job) => respondersOf(job),
  matched: (_, job) => matchedOf(job),
  unlocked: unlockedOf,
};

const qualificationLabels = {
  less_than_tenth: 'Below 10th',
  tenth: '10th pass',
  twelfth: '12th pass',
  graduate: 'Graduate',
};

const formerEmployers = ['Sharma Traders', 'City Mart', 'Patel & Sons', 'Om Services', 'Star Enterprises'];

/** The last job of a candidate. Null for freshers. */
export const formerJobOf = ({ form }: JobPost, { id, experience }: Person) =>
  experience === 'fresher' ? null : { designation: form.job_title, company_name: pick(formerEmployers, id) };

/**
 * The search turns labels into codes by lower-casing them and replacing spaces with underscores,
 * so each label must yield its code that way: "Have Not Talked" becomes `have_not_talked`.
 */
const statuses = [
  ['called_for_interview', 'Called For Interview'],
  ['interviewed', 'Interviewed'],
  ['hired', 'Hired'],
  ['rejected', 'Rejected'],
  ['have_not_talked', 'Have Not Talked'],
];

const button = (text: string, actionName: string, colorType = 'outline-primary', location = '') => ({
  text,
  colorType,
  action: { actionName, location },
});

/**
 * Returns rows of buttons. The phone number is itself the text of the call button, so `isRevealed`
 * must be true only if the employer may see the number.
 */
function actionsFor(person: Person, employer: Employer, job: JobPost, isRevealed: boolean) {
  if (!isRevealed) {
    // Asks whether a single unlock would be refused. An unverified employer still gets the normal
    // unlock button, because a recharge would not help; any other refusal leads to the recharge
    // button.
    const refusal = unlockRefusal(employer, job, 1);
    return [
      [
        !refusal || refusal === NOT_VERIFIED
          ? button('View Phone Number', 'unlockCandidate', 'flat-primary')
          : button('Recharge To View Phone Number', 'rechargeToUnlock', 'flat-primary'),
      ],
    ];
  }
  const options = statuses.map(([value, name]) => ({ name, value }));
  return [
    [{ ctaType: 'dropdown', options }, ...(person.hasResume ? [button('Resume', 'viewResume')] : [])],
    [button('Message', 'sendMessage'), button(person.phone, 'callCandidate', 'flat-success')],
  ];
}

/** Contact details of an unlocked candidate. */
export const detailsOf = (person: Person, employer: Employer, job: JobPost, origin: string) => ({
  candidate_id: person.id,
  mobile_no: person.phone,
  resume: person.hasResume ? `${origin}/resumes/${person.id}` : null,
  ctas: actionsFor(person, employer, job, true),
});

/** A candidate as listed. The phone number and résumé are included after an unlock or a call from the candidate. */
export function candidateRecord(state: State, employer: Employer, job: JobPost, person: Person, origin: string) {
  // Searches without `contactOf`, so that merely listing a candidate does not create a record.
  const contact = state.contacts.find((known) => known.jobId === job.id && known.personId === person.id);
  // An unlock for any of the employer's job posts counts, while status and feedback come from this
  // post alone.
  const unlock = latestUnlockOf(state, employer.userId, person.id);
  const hasResponded = respondersOf(job).includes(person);
  const hasCalled = callersOf(job).includes(person);
  // Missed callers are also callers, so they are checked first. "Applied" is also the fallback for
  // people who never responded, which is why the text is used only if `hasResponded` is true.
  const response = missedCallersOf(job).includes(person) ? 'Missed call' : hasCalled ? 'Called' : 'Applied';
  const formerJob = formerJobOf(job, person);
  // A call reveals the number without an unlock, so `is_unlocked` can be false while `mobile_no`
  // is filled.
  const isRevealed = Boolean(unlock) || hasCalled;
  // Built for every candidate, including those not revealed, so its fields may only be passed on
  // behind `isRevealed`.
  const details = detailsOf(person, employer, job, origin);
  const skills = skillsOf(job, person);
  // Activity times depend on the age of the post. For a responder last active 10 days ago on a
  // post 3 days old, `activeDaysAgo` gives 10 % 4 = 2, hence "Applied 2 days ago". Of the match
  // tags, living within 5 km wins over experience, and a fresher who lives farther away gets none.
  return {
    id: person.id,
    full_name: person.name,
    mobile_no: isRevealed ? details.mobile_no : null,
    is_unlocked: Boolean(unlock),
    candidate_resume: isRevealed ? details.resume : null,
    has_resume: person.hasResume,
    candidate_status: contact?.status ?? null,
    last_active: daysFromNow(-activeDaysAgo(job, person)).toISOString(),
    join_date: { $date: daysFromNow(-person.daysSinceJoined).toISOString() },
    last_ryc_response: hasResponded && person.id % 5 === 0,
    missed_call: missedCallersOf(job).includes(person),
    match_score: matchScoreOf(person),
    age: person.age,
    gender: person.gender,
    gender_type: person.gender,
    qualification: person.qualification,
    english: person.english,
    location: person.location,
    city: person.city,
    candidate_experiences: [
      { sector: job.form.industry, duration: person.experience, skills_text: skills.join(', '), skills },
    ],
    candidate_experience_string: formerJob ? `Worked as ${formerJob.designation}` : 'Fresher',
    current_salary: person.salary ?? '-',
    profile_pic_path: '',
    geo_location: person.position,
    previous_job: formerJob,
    match_tags: distanceTo(job, person) < 5 ? ['Lives near the job'] : formerJob ? ['Has the right experience'] : [],
    matched_queries: [],
    applied_job_count: person.id % 6,
    responses_tab_ts_tag: hasResponded ? `${response} ${daysAgo(activeDaysAgo(job, person))}` : '',
    unlocked_timestamp: unlock?.unlockedAt,
    unlocked_job_title: unlock && state.jobPosts.find(({ id }) => id === unlock.jobId)?.form.job_title,
    is_repeat_unlock: false,
    candidate_info: {
      data: [
        { key: 'qualification', label: 'Education', values: [{ title: qualificationLabels[person.qualification] }] },
        {
          key: 'experience',
          label: 'Experience',
          values: [
            formerJob
              ? { title: formerJob.designation, subtitle: formerJob.company_name }
              : { title: 'Fresher', subtitle: '' },
          ],
        },
        { key: 'skills', label: 'Skills', values: skills.map((title) => ({ title, subtitle: '' })) },
      ],
    },
    candidate_languages: {
      data: [{ key: 'known_languages', label: 'Languages', values: person.languages.map((title) => ({ title })) }],
    },
    candidate_tags: {
      data: person.id % 2 ? [{ label: 'Verified number', icon: `${origin}/employer/assets/img/check.svg` }] : [],
    },
    ctas: actionsFor(person, employer, job, isRevealed),
    candidate_feedback_configuration: contact?.feedback,
  };
}
