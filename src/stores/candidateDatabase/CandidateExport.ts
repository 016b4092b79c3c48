import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { exportSelectedCandidatesToCSV, getCSVExportStatus } from '@/api/endpoints/candidateDatabase';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { hideFileName } from '@/core/events/hideAddresses';
import { poll } from '@/core/session/timers';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { captureException } from '@/platform/crashReports';
import { downloads } from '@/platform/downloads';
import type { CandidateSelection } from './CandidateSelection';
import type { CandidateUnlocks } from './CandidateUnlocks';
import type { DatabasePlace } from './DatabasePlace';

const { database_page } = FeatureAnalyticsEvents;
const COULD_NOT_EXPORT = 'Could not export candidates to CSV';
const COULD_NOT_DOWNLOAD = 'Could not download the export';
/** From this Android version on, an app may write into the Downloads folder without asking. */
const FREE_DOWNLOADS = 13;

/** The file's own extension, whatever follows it in the address. */
export function exportFileName(address: string, date = new Date()): string {
  const extension = /\.([a-z0-9]+)$/i.exec(address.replace(/[?#].*$/s, ''))?.[1];
  if (!extension) throw new Error(`The export has no kind: ${hideFileName(address)}`);
  return `zentrovia_candidate_export_${date.getDate()}-${date.getMonth() + 1}-${date.getFullYear()}.${extension}`;
}

/** Puts the selected candidates into a file on the phone. It goes on when the page is left. */
export class CandidateExport {
  /** From the tap until the download begins. */
  showLoader = false;
  readonly #place: DatabasePlace;
  readonly #selection: CandidateSelection;
  readonly #unlocks: CandidateUnlocks;

  constructor(place: DatabasePlace, selection: CandidateSelection, unlocks: CandidateUnlocks) {
    this.#place = place;
    this.#selection = selection;
    this.#unlocks = unlocks;
    observeFields(this);
  }

  async onClickExport(): Promise<void> {
    const selected = this.#selection.selectedCandidates;
    if (this.showLoader || !selected.length) return;
    this.showLoader = true;
    try {
      const locked = selected.filter(({ is_unlocked }) => !is_unlocked);
      if (!(await this.#unlocks.unlockCandidates(locked.map(({ id }) => id)))) return;
      const ids = selected.map(({ id }) => id);
      const address = await this.#prepare(ids);
      if (address && (await this.#isReady(address))) await this.#download(address, ids);
    } finally {
      this.showLoader = false;
    }
  }

  /** Yields the address at which the file will be. */
  async #prepare(candidates: Id[]): Promise<string | undefined> {
    const { jobpost_id, cardVersion, filter_session_id } = this.#place;
    showToast('Preparing report...');
    const request = { job_post_id: jobpost_id, export_type: 'selected', candidates } as const;
    const result = await whileSignedIn(callAPIs(exportSelectedCandidatesToCSV(request)));
    if (!result) return undefined;
    const isDone = result.status === STATUS.SUCCESS;
    if (!isDone) showToast(COULD_NOT_EXPORT);
    AppAnalytics.logEvent(database_page.database_page_export_candidates_to_csv_call, {
      status: isDone ? 'successful' : 'failed',
      cardVersion,
      jobpost_id,
      candidates,
      filter_session_id,
    });
    return isDone ? result.data.probable_file_path : undefined;
  }

  /** Asks for two minutes. A question without an answer is like a file that isn't there yet. */
  async #isReady(file_path: string): Promise<boolean> {
    let hasAnswer = false as boolean;
    const ask = async () => {
      const result = await callAPIs(getCSVExportStatus(file_path));
      hasAnswer = result.data !== null;
      return result.status === STATUS.SUCCESS && result.data.is_file_available === true;
    };
    const outcome = await poll({ interval: 3000, times: 40, ask });
    if (outcome === 'unwanted') return false;
    const is_file_available = outcome === 'settled';
    if (!is_file_available) showToast(COULD_NOT_EXPORT);
    const { jobpost_id, cardVersion, filter_session_id } = this.#place;
    AppAnalytics.logEvent(database_page.database_page_exported_csv_status_call, {
      status: hasAnswer ? 'successful' : 'failed',
      cardVersion,
      ...(hasAnswer ? { is_file_available } : {}),
      jobpost_id,
      file_path: hideFileName(file_path),
      filter_session_id,
    });
    return is_file_available;
  }

  /** Ends when the download has begun: the phone's own notification tells of the rest. */
  async #download(address: string, candidates: Id[]): Promise<void> {
    try {
      if (await this.#mayDownload()) void this.#follow(downloads.start(address, exportFileName(address)), candidates);
    } catch (error) {
      captureException(error);
      showToast(COULD_NOT_DOWNLOAD);
    }
  }

  async #mayDownload(): Promise<boolean> {
    if (parseInt(AppConstants.ANDROID_VERSION, 10) >= FREE_DOWNLOADS) return true;
    const isGranted = await downloads.askForStorage({
      title: 'Storage permission required',
      message: 'To download the exported file, please allow access to your device storage',
    });
    const { jobpost_id, filter_session_id } = this.#place;
    AppAnalytics.logEvent(database_page.database_page_write_external_storage_permission, {
      status: isGranted ? 'granted' : 'not_granted',
      jobpost_id,
      filter_session_id,
    });
    if (!isGranted) showToast('Could not download file since necessary permissions have not been granted');
    return isGranted;
  }

  /** The candidates stay selected until their file is there. */
  async #follow(download: Promise<void>, candidates: Id[]): Promise<void> {
    const { cardVersion, jobpost_id, filter_session_id } = this.#place;
    const log = (download_status: string) =>
      AppAnalytics.logEvent(database_page.database_page_csv_download, {
        download_status,
        cardVersion,
        jobpost_id,
        filter_session_id,
      });
    try {
      await download;
      this.#selection.deselectCandidates(candidates);
      showToast('CSV has been downloaded into the downloads folder');
      log('successful');
    } catch (error) {
      captureException(error);
      showToast(COULD_NOT_DOWNLOAD);
      log('failed');
    }
  }
}
