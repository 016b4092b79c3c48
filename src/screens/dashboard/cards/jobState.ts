/*
 * Maps the state of a job post to its text, icon and colour. The three exported functions share
 * one lookup, `lookOf`, so they always agree on a state, and a missing or unknown state gets a
 * fallback instead of an error.
 */
import { AppStrings } from '@/core/strings/AppStrings';
import {
  JOB_STATUS_ACTIVE,
  JOB_STATUS_DE_ACTIVE,
  JOB_STATUS_POSTED,
  JOB_STATUS_REJECTED,
  JOB_STATUS_REJECTED_WALLET,
  JOB_STATUS_UNDER_REVIEW,
} from '@/stores/dashboard/jobStatus';
import { Colors } from '@/ui/theme/Colors';

export const REJECTED_COLOR = 'rgba(248,109,113,0.98)';

interface Look {
  /**
   * A key of AppStrings and not the text itself, so the text is read at each call and not once at
   * loading.
   */
  text?: 'active' | 'not_active' | 'rejected' | 'under_review';
  icon: 'ic_check' | 'ic_job_non_active' | 'ic_job_reject' | 'ic_job_review';
  color: string;
}

const rejected: Look = { text: 'rejected', icon: 'ic_job_reject', color: REJECTED_COLOR };
const underReview: Look = { text: 'under_review', icon: 'ic_job_review', color: Colors.primary };
/**
 * Without a text, the card shows just the icon, in a colour of its own.
 */
const unknown: Look = { icon: 'ic_job_review', color: Colors.yellow_job_non_active };

/**
 * Keys match exactly. Different states may share a look, as both kinds of rejection do.
 */
const looks: Record<string, Look> = {
  [JOB_STATUS_ACTIVE]: { text: 'active', icon: 'ic_check', color: Colors.yellow_job_active },
  [JOB_STATUS_DE_ACTIVE]: { text: 'not_active', icon: 'ic_job_non_active', color: Colors.yellow_job_non_active },
  [JOB_STATUS_REJECTED]: rejected,
  [JOB_STATUS_REJECTED_WALLET]: rejected,
  [JOB_STATUS_UNDER_REVIEW]: underReview,
  [JOB_STATUS_POSTED]: underReview,
};

const lookOf = (status = '') => looks[status] ?? unknown;

/** The text for the state of a job post. Empty if the state is unknown. */
export function getTranslatedJobState(status?: string): string {
  const { text } = lookOf(status);
  return text ? AppStrings[text] : '';
}

export const getJobStatusIcon = (status?: string) => lookOf(status).icon;
export const getStatusStyle = (status?: string) => ({ color: lookOf(status).color });
