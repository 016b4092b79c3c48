import { displayNameOf, distanceBetween, positionOf } from './cities';
import { DAY } from './dates';
import { findTitle } from './jobCatalogue';
import type { JobPost } from './jobPosts';
import { neighboursIn, people, type Person } from './people';

// Whom a job post reaches, who answers it, and how well they fit.

const matches = (job: JobPost) => (person: Person) => (person.id + job.id) % 11 < 3;

/** Nobody answers a job post that was never live. */
export const respondersOf = (job: JobPost): Person[] =>
  job.hasBeenLive ? neighboursIn(job.form.city).filter(({ id }) => (id * 3 + job.id) % 17 === 0) : [];
/** The others of them have applied in their app. */
export const callersOf = (job: JobPost): Person[] => respondersOf(job).filter(({ id }) => id % 2 === 0);
export const missedCallersOf = (job: JobPost): Person[] => callersOf(job).slice(0, job.missedCalls);
export const matchedOf = (job: JobPost): Person[] =>
  job.reachesEverybody
    ? people.filter(({ city }) => city === displayNameOf(job.form.city))
    : neighboursIn(job.form.city).filter(matches(job));

/** Who has answered a job post was there since it was posted. */
export function activeDaysAgo(job: JobPost, person: Person): number {
  const age = Math.floor((Date.now() - job.createdAt.getTime()) / DAY);
  return respondersOf(job).includes(person) ? person.daysSinceActive % (age + 1) : person.daysSinceActive;
}

/** Who can do what: each has a part of the skills that a job asks for. */
export const skillsOf = ({ form }: JobPost, { id }: Person): string[] =>
  (findTitle(form.job_title)?.skills ?? []).filter((_, index) => (id + index) % 3 > 0);

export const matchScoreOf = ({ id }: Person): number => 60 + (id % 40);

/** In kilometres from where the job is. */
export function distanceTo({ form }: JobPost, { position }: Person): number {
  const place = positionOf(form.city, form.location);
  return place && position ? distanceBetween(place, position) : Infinity;
}
