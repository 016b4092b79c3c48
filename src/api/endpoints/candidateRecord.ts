import {
  anything,
  date,
  type Described,
  type Description,
  flag,
  id,
  listOf,
  number,
  record,
  text,
} from '@/core/describe';

export const position = record({ lat: number, lon: number });
export type Position = Described<typeof position>;

/** A button on a candidate's card, or with `ctaType` "dropdown" a picker for the candidate's status. */
const cta = record(
  {},
  {
    ctaType: text,
    options: listOf(record({ name: text, value: text })),
    text,
    /** "outline-primary", "flat-success" or "flat-primary" */
    colorType: text,
    /** `location`: a path of the marketplace's public site. */
    action: record({ actionName: text }, { location: text }),
  },
);
export type CandidateCta = Described<typeof cta>;

/** The rows of buttons on a candidate's card in the candidate database. */
export const candidateCtas = listOf(listOf(cta));

const section = record({}, { key: text, label: text, values: listOf(record({ title: text }, { subtitle: text })) });
export type CandidateSection = Described<typeof section>;
const sections = record({}, { data: listOf(section) });

export const relevanceFeedback = record({}, { action_taken: text, feedback: text, feedback_id: id });
/** The employer's rating of how relevant a candidate is. Without a `feedback_id` there is none yet. */
export type RelevanceFeedback = Described<typeof relevanceFeedback>;

/** Level of English: 1 none, 2 a little, 3 good, 4 fluent; 0 if it is absent, -1 if it can't be read. */
const english: Description<number> = (level) =>
  level === undefined ? 0 : typeof level === 'number' && level > 0 ? level : -1;

export const candidate = record(
  { id, english },
  {
    full_name: text,
    profile_pic_path: text,
    /** Absent until the employer has unlocked the candidate. */
    mobile_no: text,
    is_unlocked: flag,
    /** Address of the resume. Absent until the candidate is unlocked, or if there is none. */
    candidate_resume: text,
    has_resume: flag,
    /** A key of `CandidateStatus`. */
    candidate_status: text,
    last_active: date,
    join_date: date,
    /** Set if the candidate has reported that the employer couldn't be reached. */
    last_ryc_response: anything,
    /** Set if the candidate has tried to call the employer. */
    missed_call: anything,
    /** In percent. */
    match_score: number,
    age: number,
    gender: text,
    /** "male" or another text */
    gender_type: text,
    /** "less_than_tenth", "tenth", "twelfth" or "graduate" */
    qualification: text,
    location: text,
    city: text,
    geo_location: position,
    /** In rupees a month; "-" if it isn't known. */
    current_salary: text,
    candidate_experience_string: text,
    candidate_experiences: listOf(
      record({}, { sector: text, duration: text, skills_text: text, skills: listOf(text) }),
    ),
    previous_job: record({}, { designation: text, company_name: text }),

    // Only in the candidate database.
    match_tags: listOf(text),
    matched_queries: anything,
    /** Number of jobs with the same title to which the candidate has applied. */
    applied_job_count: number,
    /** How and when the candidate has responded to the job post. */
    responses_tab_ts_tag: text,
    unlocked_timestamp: date,
    unlocked_job_title: text,
    is_repeat_unlock: flag,
    candidate_info: sections,
    candidate_languages: sections,
    candidate_tags: record({}, { data: listOf(record({ label: text }, { icon: text })) }),
    ctas: candidateCtas,
    candidate_feedback_configuration: relevanceFeedback,
  },
);
/** A candidate in the lists of a job post or in the candidate database. */
export type CandidateRecord = Described<typeof candidate>;
