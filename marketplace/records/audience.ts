import { displayNameOf, distanceBetween, positionOf } from './cities';
import { DAY } from './dates';
import { findTitle } from './jobCatalogue';
import type { JobPost } from './jobPosts';
import { reachableIn, people, type Person } from './people';

// The candidates of a job post. Who matches or responds follows from the ids, so it is the same after each start.

const matches = (job: JobPost) => (person: Person) => (person.id + job.id) % 11 < 3;

/** Candidates who have called about a job post or applied for it. There are none before it first goes live. */
export const respondersOf = (job: JobPost): Person[] =>
  job.hasBeenLive ? reachableIn(job.form.city).filter(({ id }) => (id * 3 + job.id) % 17 === 0) : [];
/** Responders who called. The others applied in the candidates' own app. */
export const callersOf = (job: JobPost): Person[] => respondersOf(job).filter(({ id }) => id % 2 === 0);
export const missedCallersOf = (job: JobPost): Person[] => callersOf(job).slice(0, job.missedCalls);
export const matchedOf = (job: JobPost): Person[] =>
  job.reachesEverybody
    ? people.filter(({ city }) => city === displayNameOf(job.form.city))
    : reachableIn(job.form.city).filter(matches(job));

/** Days since a candidate was last active. Responders have been active since the job was posted. */
export function activeDaysAgo(job: JobPost, person: Person): number {
  const age = Math.floor((Date.now() - job.createdAt.getTime()) / DAY);
  return respondersOf(job).includes(person) ? person.daysSinceActive % (age + 1) : person.daysSinceActive;
}

/** The skills of a candidate: about two thirds of those that the job title requires. */
export const skillsOf = ({ form }: JobPost, { id }: Person): string[] =>
  (findTitle(form.job_title)?.skills ?? []).filter((_, index) => (id + index) % 3 > 0);

export const matchScoreOf = ({ id }: Person): number => 60 + (id % 40);

/** Distance (km) between a job and a candidate. */
export function distanceTo({ form }: JobPost, { position }: Person): number {
  const place = positionOf(form.city, form.location);
  return place && position ? distanceBetween(place, position) : Infinity;
}
