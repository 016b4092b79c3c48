/** One job post, or one draft, as the job-posting service lists it. A draft has few of these fields. */
export interface JobPostListItem {
  id: number;
  job_title?: string;
  company_name?: string;
  /** Where candidates call for this job. */
  phone_no?: string;
  address?: string;
  location?: string;
  city?: string;
  min_salary?: number;
  max_salary?: number;
  qualification?: string;
  experience?: string;
  english?: string;
  created_at?: string;
  /** 0: the job is hidden. */
  visibility?: number;
  plan?: number;
  /** A text ("N.A") when there is no number yet. */
  no_of_responses?: number | string;
  no_of_missed_calls?: number;
  no_of_matched_candidates?: number;
  allow_boost?: boolean;
  is_free_sector_job?: boolean;
  job_expiry_date?: string;
  days_remaining?: number;
  should_override_redirect_to_recharge_on_activation?: boolean;
  /** One of the states in `jobStatus`. */
  dashboard_verification_status?: string;
  rejection_reason?: string;
  rejection_reason_text?: string;
  /** What a tap on "Activate" does: one of `JOBPOST_ACTIVATE_ACTIONS`. */
  on_activate_pressed_action?: string;
  /** `type` "default" is a job post; else `on_click` tells the kind of draft: "recharge_redirect" or "edit_draft". */
  job_card?: { type?: string; cta?: { primary?: { on_click?: string } } };
  /** Set when the requirement suggestions of the page are known. */
  should_show_suggestion?: boolean;
}

/** Tells the entries of a list apart: a draft and a job post may have the same id. */
export const keyOf = ({ id, job_card }: JobPostListItem): string => `${job_card?.type} ${id}`;

/** One page of the list. */
export interface JobListResponse {
  job_posts: {
    data: JobPostListItem[];
    /** The query of the next page after a "?"; null on the last one. */
    next: string | null;
  };
  jobpost_wise_per_call_charges?: Record<string, number>;
  job_post_filter?: { options?: { display: string; selected: boolean; opt: string }[] };
  show_rejection_modal?: boolean;
}

/** One choice of the list's filter. */
export interface JobFilterOption {
  header: string;
  isSelected: boolean;
  value: string;
}
