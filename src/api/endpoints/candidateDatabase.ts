import {
  type Described,
  type Description,
  encoded,
  flag,
  id,
  listOf,
  mapOf,
  number,
  orNone,
  record,
  statusOnly,
  text,
} from '@/core/describe';
import { PayloadCodec } from '@/core/PayloadCodec';
import { get, type Id, path, patiently, query, read } from '../endpoint';
import type { Encoded } from './account';
import { position, relevanceFeedback } from './candidateRecord';
import { candidateList } from './candidates';

// The candidate database of one job post. What it shares with the older candidate lists is in `candidates.ts`.

/** The value of a filter's option. Options such as "Show All" have none, which is read as an empty text. */
const filterValue: Description<string | number | boolean> = (value) => id(value) ?? flag(value) ?? '';

const suggestion = record(
  { value: filterValue, label: text },
  {
    selected: flag,
    disabled: flag,
    /** Positions of the tabs that hide this option. */
    hideInTabs: listOf(number),
    /** If this is set, only the tabs at these positions show the option. */
    visibleInTabsOverride: listOf(number),
  },
);

const filterOption = record(
  {},
  {
    datasource: record(
      {},
      {
        suggestions: listOf(suggestion),
        metaData: record(
          {},
          {
            header: text,
            visibleInTabs: listOf(number),
            multiselect: flag,
            /** The filter has a switch, which must be on before a value can be chosen. */
            showToggle: flag,
            /** The filter has text fields for a minimum and a maximum instead of options. */
            isTextInput: flag,
          },
        ),
      },
    ),
    /** Whether the filter is open. Set by the app, not by the service. */
    selected: flag,
    /** Whether the filter's switch is on. Also set by the app. */
    toggleEnabled: flag,
  },
);
/** The service's description of one filter, or of the sorting. */
export type DatabaseFilterOption = Described<typeof filterOption>;

const preselection = record(
  {},
  {
    job_title: text,
    /** The locality, with "_" instead of blanks. */
    location: text,
    city: text,
    industry: text,
    geo_location: position,
    qualification: listOf(text),
    experience: listOf(text),
    skills: listOf(record({ value: id })),
    sort: text,
  },
);

const preselectionResponse = record(
  {
    /** Data of the job post, and the initial value of each filter under the filter's name. */
    preselection,
    options: mapOf(filterOption),
    optionsOrder: listOf(text),
  },
  { sortOptions: filterOption, shouldUseV3: flag },
);
export type PreselectionResponse = Described<typeof preselectionResponse>;

export const getDatabasePagePreselectionData = (job_post_id: Id) =>
  read(
    preselectionResponse,
    get('VC_URL', 'v3/preselection/' + query({ job_post_id, source: 'app' }), 'bearer', 'label'),
  );

/** The service sends its answer either encoded or as plain JSON. */
export const getCandidatesV3 = (params: { search: string }, ask = get) =>
  read(
    (body) => (typeof body === 'string' ? encoded(candidateList) : candidateList)(body),
    ask('VC_URL', 'v3/candidates/' + query(params), 'bearer', 'label'),
  );

/** The number of candidates in each tab, by the id of the job post. */
const candidateTabCounts = mapOf(record({}, { responses_count: number, matched_count: number, unlock_count: number }));

export const getDatabasePageCandidatesCount = (params: { job_post_id_list: Id[] }) =>
  read(
    encoded(candidateTabCounts),
    get('VC_URL', path`view-candidate-count/?data=${PayloadCodec.getEncryptedData(params)}`, 'bearer'),
  );

export const bulkSMS = (body: Encoded) =>
  read(statusOnly, patiently.post('VC_URL', '/employer-send-sms/', body, 'bearer'));

export const exportSelectedCandidatesToCSV = (body: { job_post_id: Id; export_type: 'selected'; candidates: Id[] }) =>
  read(record({ probable_file_path: text }), patiently.post('VC_URL', '/v3/export/', body, 'bearer'));

export const getCSVExportStatus = (file_path: string) =>
  read(
    record({}, { is_file_available: flag }),
    get('VC_URL', path`v3/export-status/?file_path=${file_path}`, 'bearer'),
  );

export interface CandidateRating {
  cid: Id;
  jpid: Id;
  eid: Id;
  action: 'like' | 'dislike';
  source: 'app';
}

export const likeDislikeCandidate = (body: CandidateRating) =>
  read(orNone(relevanceFeedback), patiently.post('VC_URL', 'candidate-feedback/', body, 'bearer'));

export const postCandidateFeedback = (body: { feedback: string }, feedback_id: Id) =>
  read(orNone(relevanceFeedback), patiently.post('VC_URL', path`candidate-feedback/${feedback_id}`, body, 'bearer'));
