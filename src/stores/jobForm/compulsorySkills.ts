/*
 * Decides whether a job must list skills: the feature flag has to be on, the sector not exempt,
 * and the experience above a fresher's. The sectors and the fresher's range come from the flag's
 * JSON value.
 */
import { FLAGSMITH_FEATURES, getFeatureValuesAsJson, isFeatureEnabled } from '@/core/flags/FlagSmithSetup';
import type { WorkExperience } from './jobPost';

/** A range of experience in months. */
interface Range {
  min?: number;
  max?: number;
}

/** Whether the job asks for more experience than a fresher has. */
export function isExperiencedJob(job: { fresher_range?: Range; work_experience: WorkExperience | null }): boolean {
  const { min, max } = job.fresher_range ?? {};
  const { min_experience, max_experience } = job.work_experience ?? {};
  // An incomplete range never counts as experienced, but 0 is a valid limit.
  if (min == null || max == null || min_experience == null || max_experience == null) return false;
  // One end above its limit is enough: with a fresher's range of 0 to 6, a job for 0 to 12 months
  // counts.
  return min_experience > min || max_experience > max;
}

interface CompulsorySkills {
  non_compulsory_skills_industries: string[] | null;
  /** The experience that still counts as a fresher's. */
  work_experience: Range;
}

export async function isSkillsCompulsory(job: {
  industry: string;
  work_experience: WorkExperience | null;
}): Promise<boolean> {
  const feature = FLAGSMITH_FEATURES.SKILLS_COMPULSORY;
  if (!(await isFeatureEnabled(feature))) return false;
  const exempt = await getFeatureValuesAsJson<CompulsorySkills>({ feature });
  return (
    !exempt.non_compulsory_skills_industries?.includes(job.industry) &&
    isExperiencedJob({ fresher_range: exempt.work_experience, work_experience: job.work_experience })
  );
}
