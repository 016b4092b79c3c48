import { callersOf } from './audience';
import type { Employer } from './employers';
import { findTitle } from './jobCatalogue';
import { activateActionOf, chargePerCall } from './jobList';
import type { JobPost } from './jobPosts';
import type { State } from './state';
import { callEntry, charge } from './transactions';

type Outcome = Pick<JobPost, 'state' | 'rejection'>;

const LIMIT_EXCEEDED = 'corporate_limit_exceed_check';

const isUnderpaid = ({ job_title, min_salary, max_salary }: JobPost['form']) =>
  Number(max_salary || min_salary) < (findTitle(job_title)?.salary[0] ?? 0) / 2;

function outcomeOf(job: JobPost, employer: Employer, all: JobPost[]): Outcome {
  if (isUnderpaid(job.form)) return { state: 'rejected', rejection: 'salary_check' };
  switch (activateActionOf(job, employer, all)) {
    case 'try_activate':
      return { state: 'active', rejection: '' };
    case 'recharge_redirect':
      return { state: 'rejected_wallet', rejection: 'wallet_balance_low_check' };
    case 'live_limit_popup':
      return { state: 'rejected', rejection: LIMIT_EXCEEDED };
    default:
      return { state: 'not_active', rejection: '' };
  }
}

/** Simulates the first calls to a job post that goes live. They are charged as long as the wallet has enough. */
function goLive(state: State, employer: Employer, job: JobPost): void {
  job.hasBeenLive = true;
  const price = chargePerCall(job, employer);
  for (const { name } of callersOf(job)) {
    if (price && price <= employer.walletBalance) {
      charge(state, employer, price, callEntry(name, job));
    }
  }
}

export function startReview({ reviewTime }: State, job: JobPost): void {
  Object.assign(job, { state: 'under_review', rejection: '', reviewEndsAt: Date.now() + reviewTime });
}

/**
 * Reviews a job post after an edit, a bought plan or a lifted limit. A hidden one becomes inactive instead: it would go
 * live, and cost money, without the employer seeing it.
 */
export function reviewIfVisible(state: State, job: JobPost): void {
  if (job.isHidden && job.state !== 'active') Object.assign(job, { state: 'not_active', rejection: '' });
  else startReview(state, job);
}

/** All job posts of an employer. Reviews whose time is over are completed first. */
export function jobPostsOf(state: State, employer: Employer): JobPost[] {
  const own = state.jobPosts.filter(({ employerId }) => employerId === employer.userId);
  for (const job of own) {
    // The post was rejected because the plan allowed no further live job post. Now the plan allows one.
    if (job.rejection === LIMIT_EXCEEDED && activateActionOf(job, employer, own) === 'try_activate') {
      reviewIfVisible(state, job);
    }
    if (job.reviewEndsAt === undefined || job.reviewEndsAt > Date.now()) continue;
    delete job.reviewEndsAt;
    Object.assign(job, outcomeOf(job, employer, own));
    if (job.state === 'active' && !job.hasBeenLive) goLive(state, employer, job);
  }
  return own;
}

/** Finds a job post by id. Undefined if it belongs to another employer. */
export const findJobPost = (state: State, employer: Employer, id: unknown): JobPost | undefined =>
  jobPostsOf(state, employer).find((job) => job.id === Number(id));
