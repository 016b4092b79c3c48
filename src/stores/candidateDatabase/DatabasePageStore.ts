/*
 * Builds the parts of the database page from the route's parameters and hands them to a facade as
 * one store. The parts are wired through their constructors: all of them get the same `place`, and
 * later ones also get the earlier ones they work with. A new store makes a new set of parts.
 */
import { facadeOf } from '@/core/stores/facadeOf';
import type { DatabasePageParams } from '@/stores/candidates/routeParams';
import { CandidateExport } from './CandidateExport';
import { CandidateMessages } from './CandidateMessages';
import { CandidateResults } from './CandidateResults';
import { CandidateSearch } from './CandidateSearch';
import { CandidateSelection } from './CandidateSelection';
import { CandidateStatusMarks } from './CandidateStatusMarks';
import { CandidateUnlocks } from './CandidateUnlocks';
import { DatabasePlace } from './DatabasePlace';
import { DatabaseFrame } from './DatabaseFrame';
import { JobPreselection } from './JobPreselection';
import { RelevanceRatings } from './RelevanceRatings';

/**
 * The order follows the dependencies: a `const` can't be read before its line has run, so a part
 * must stand below each part it receives. `JobPreselection`, for one, reads `place.jobpost_id` in
 * its constructor.
 */
function createParts(params: DatabasePageParams) {
  const place = new DatabasePlace(params);
  const job = new JobPreselection(place);
  const results = new CandidateResults(place);
  const selection = new CandidateSelection(place, results);
  const search = new CandidateSearch({ place, job, results, selection });
  const unlocks = new CandidateUnlocks({ place, job, results, selection, search });
  const messages = new CandidateMessages({ place, results, selection, unlocks });
  const statusMarks = new CandidateStatusMarks(place, results, search);
  const ratings = new RelevanceRatings(place, job, results, search);
  const exporting = new CandidateExport(place, selection, unlocks);
  const frame = new DatabaseFrame({ place, job, results, selection, search, exporting });
  // The base class takes its type from this object, so a new part has to be returned here too.
  return { place, job, results, selection, search, unlocks, messages, statusMarks, ratings, exporting, frame };
}

/** The page that searches the candidate database for one job post. Each opening of the page has its own store. */
export class DatabasePageStore extends facadeOf<ReturnType<typeof createParts>>() {
  constructor(params: DatabasePageParams) {
    super(createParts(params));
  }
}
