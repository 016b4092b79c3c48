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
/** First Android version on which an app needs no permission to save files in the Downloads folder. */
const NO_PERMISSION_NEEDED = 13;

/** Names the downloaded file after the date, with the extension of the file at `address`. */
export function exportFileName(address: string, date = new Date()): string {
  const extension = /\.([a-z0-9]+)$/i.exec(address.replace(/[?#].*$/s, ''))?.[1];
  if (!extension) throw new Error(`The export's address has no file extension: ${hideFileName(address)}`);
  return `zentrovia_candidate_export_${date.getDate()}-${date.getMonth() + 1}-${date.getFullYear()}.${extension}`;
}

/** Exports the selected candidates to a file on the phone. It continues when the employer leaves the page. */
export class CandidateExport {
  /** Whether an export is being prepared: from the tap until the download starts. */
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

  /** Requests the export. Returns the address at which the file will appear, or undefined if that failed. */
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

  /** Polls for up to two minutes until the file is there. A failed request counts like a file that isn't there yet. */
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

  /** Starts the download and doesn't wait for its end, since the phone shows the progress in a notification. */
  async #download(address: string, candidates: Id[]): Promise<void> {
    try {
      if (await this.#mayDownload()) void this.#follow(downloads.start(address, exportFileName(address)), candidates);
    } catch (error) {
      captureException(error);
      showToast(COULD_NOT_DOWNLOAD);
    }
  }

  async #mayDownload(): Promise<boolean> {
    if (parseInt(AppConstants.ANDROID_VERSION, 10) >= NO_PERMISSION_NEEDED) return true;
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

  /** If the download fails, the candidates stay selected, so that the employer can try again. */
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
