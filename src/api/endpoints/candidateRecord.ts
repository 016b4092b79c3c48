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

/** A button, or with `ctaType` "dropdown" a picker of the candidate's status. */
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

/** What the candidate database offers to do with a candidate, row by row. */
export const candidateCtas = listOf(listOf(cta));

const section = record({}, { key: text, label: text, values: listOf(record({ title: text }, { subtitle: text })) });
export type CandidateSection = Described<typeof section>;
const sections = record({}, { data: listOf(section) });

export const relevanceFeedback = record({}, { action_taken: text, feedback: text, feedback_id: id });
/** How relevant the employer finds a candidate. Without a `feedback_id` there is no rating yet. */
export type RelevanceFeedback = Described<typeof relevanceFeedback>;

/** 1 none, 2 a little, 3 good, 4 fluent; 0 when nothing is told, -1 when it can't be read. */
const english: Description<number> = (level) =>
  level === undefined ? 0 : typeof level === 'number' && level > 0 ? level : -1;

export const candidate = record(
  { id, english },
  {
    full_name: text,
    profile_pic_path: text,
    /** None while the candidate is locked for the employer. */
    mobile_no: text,
    is_unlocked: flag,
    /** None while the candidate is locked, or has no resume. */
    candidate_resume: text,
    has_resume: flag,
    /** A key of `CandidateStatus`. */
    candidate_status: text,
    last_active: date,
    join_date: date,
    /** Set when the candidate has told that the employer couldn't be reached. */
    last_ryc_response: anything,
    /** Set when the candidate has tried to call the employer. */
    missed_call: anything,
    /** Per cent */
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
    /** Rupees a month; "-" when it isn't told. */
    current_salary: text,
    candidate_experience_string: text,
    candidate_experiences: listOf(
      record({}, { sector: text, duration: text, skills_text: text, skills: listOf(text) }),
    ),
    previous_job: record({}, { designation: text, company_name: text }),

    // Only in the candidate database.
    match_tags: listOf(text),
    matched_queries: anything,
    /** To how many jobs of the same title the candidate has applied. */
    applied_job_count: number,
    /** How the candidate has responded. */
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
/** One candidate as the lists of a job post and the candidate database show him or her. */
export type CandidateRecord = Described<typeof candidate>;
