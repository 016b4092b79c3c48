import { PayloadCodec } from '@/core/PayloadCodec';
import { getSelectedLanguageKey } from '@/core/session/sessionFacts';
import { get, type Id, path, post, query } from '../endpoint';
import type { Encoded } from './account';

// Where an answer is typed as text, the whole of it is encoded.

export const getCandidates = (tab: string, job_post_id: Id, page: string, search?: object | '' | null) =>
  get(
    'VC_URL',
    path`/${tab}/?job_post_id=${job_post_id}&` +
      page +
      (search ? path`&search=${JSON.stringify(search)}` : '') +
      path`&lang=${getSelectedLanguageKey()}`,
    'bearer',
  );

export const getCandidatesV3 = (params: { search: string }) =>
  get('VC_URL', 'v3/candidates/' + query(params), 'bearer', 'label');

export const getDatabasePagePreselectionData = (job_post_id: Id) =>
  get('VC_URL', 'v3/preselection/' + query({ job_post_id, source: 'app' }), 'bearer', 'label');

export const getDatabasePageCandidatesCount = (params: { job_post_id_list: Id[] }) =>
  get('VC_URL', path`view-candidate-count/?data=${PayloadCodec.getEncryptedData(params)}`, 'bearer');

interface ContactedCandidates {
  candidates: Id | Id[];
  jobpost_id: Id;
  source: string;
}

export interface UnlockRequest {
  called: ContactedCandidates[];
  unlocked: ContactedCandidates[];
}

/** The answer is encoded when `data` is. */
export const unlockCandidate = (data: string | UnlockRequest) =>
  post('VC_URL', 'candidate-unlock/', { data }, 'bearer', 'label');

/** Candidates by their ids. */
export interface ChosenCandidates {
  candidates: string[];
}

export const bulkUnlock = (job_post_id: Id, body: ChosenCandidates) =>
  post(
    'API_URL',
    path`api/employer/${job_post_id}/candidate_bulk/?tab_type=matched&response=null&request_source=view_candidates`,
    body,
    'bearer',
  );

export const markCandidateStatus = (body: Encoded) => post('VC_URL', '/mark-candidate-status/', body, 'bearer');

export const saveCandidateStatusFeedbck = (body: Encoded) =>
  post('VC_URL', '/save-candidate-status-feedback/', body, 'bearer');

export interface CandidateRating {
  cid: Id;
  jpid: Id;
  eid: Id;
  action: string;
  source: 'app';
}

export const likeDislikeCandidate = (body: CandidateRating) => post('VC_URL', 'candidate-feedback/', body, 'bearer');

export const postCandidateFeedback = (body: { feedback: string }, feedback_id: Id) =>
  post('VC_URL', path`candidate-feedback/${feedback_id}`, body, 'bearer');

export const bulkSMS = (body: Encoded) => post('VC_URL', '/employer-send-sms/', body, 'bearer');

export const sendBulkSMS = (job_post_id: Id, body: ChosenCandidates) =>
  post('API_URL', path`api/employer/employer-send-sms/jobpost-${job_post_id}/candidate-bulk/`, body, 'bearer');

export const exportSelectedCandidatesToCSV = (body: { job_post_id: Id; export_type: 'selected'; candidates: Id[] }) =>
  post('VC_URL', '/v3/export/', body, 'bearer');

export const getCSVExportStatus = (file_path: string) =>
  get('VC_URL', path`v3/export-status/?file_path=${file_path}`, 'bearer');

/** `phone_no` is the employer's own. */
export const exportCSV = (job_post_id: Id, phone_no: string, body: ChosenCandidates) =>
  post(
    'API_URL',
    path`api/employer/export-selected-candidates-to-csv/${job_post_id}?phone_no=${phone_no}`,
    body,
    'bearer',
  );
