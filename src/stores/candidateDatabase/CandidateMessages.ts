/*
 * Keeps the state of the message sheet (recipients, text, visibility) and carries out what is
 * tapped on it. With one recipient, the text is made from the template and the name, and handed to
 * an app on the phone, after an unlock if the number is missing. With several, the locked ones are
 * unlocked together and a single request goes to the service. The unlock takes time in which the
 * sheet can change, so the recipients' array doubles as the mark of which sheet a running send
 * belongs to.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { bulkSMS } from '@/api/endpoints/candidateDatabase';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { sendOnce } from '@/api/sendOnce';
import { STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { PayloadCodec } from '@/core/PayloadCodec';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { generateMessage, openSMS, openWhatsapp } from '@/stores/candidates/contacting';
import type { CandidateResults } from './CandidateResults';
import type { CandidateSelection } from './CandidateSelection';
import type { CandidateUnlocks } from './CandidateUnlocks';
import type { DatabasePlace } from './DatabasePlace';
import { toastFailure } from '@/ui/failures';

const { database_page } = FeatureAnalyticsEvents;

/**
 * The parts are looked up here at each use, not copied by the constructor, so they need to exist
 * only once a method runs.
 */
interface MessageParts {
  place: DatabasePlace;
  results: CandidateResults;
  selection: CandidateSelection;
  unlocks: CandidateUnlocks;
}

const idsOf = (candidates: readonly CandidateRecord[]) => candidates.map(({ id }) => id);

/**
 * The sheet for messages to candidates. A message to one candidate is sent with the phone's own apps, a message to
 * several as an SMS by the service.
 */
export class CandidateMessages {
  showMessagePopup = false;
  SMSContentString = '';
  smsCandidateList: readonly CandidateRecord[] = [];
  /** Whether a message to several candidates is being sent. */
  isSending = false;
  readonly #page: MessageParts;

  constructor(page: MessageParts) {
    this.#page = page;
    // Only the replacement of the array is tracked. That is enough as long as the list is assigned
    // whole, as it is in #open and #close, and never edited in place.
    observeFields(this, { smsCandidateList: observableRef });
  }

  #open(candidates: readonly CandidateRecord[], text: string): void {
    this.smsCandidateList = candidates;
    this.SMSContentString = text;
    this.showMessagePopup = true;
  }

  #close(): void {
    this.showMessagePopup = false;
    this.SMSContentString = '';
    // A new array is never identical to an earlier one, so a send that is waiting for its unlock
    // notices that the sheet was closed.
    this.smsCandidateList = [];
  }

  writeTo(candidate: CandidateRecord): void {
    this.#open([candidate], generateMessage(this.#page.results.smsContent, candidate.full_name ?? ''));
  }

  onClickBulkSMS(): void {
    const { results, selection } = this.#page;
    const candidates = selection.selectedCandidates;
    // With nothing selected no sheet opens, and a single selected candidate gets the same personal
    // text as from writeTo.
    const [only, ...others] = candidates;
    if (!only) return;
    // The shared text names nobody. Each break tag becomes a line break, so "Hello<br/>Bye" fills
    // two lines.
    if (others.length) this.#open(candidates, results.smsContent.replaceAll('<br/>', '\n'));
    else this.writeTo(only);
  }

  onSMS(candidate: CandidateRecord): void {
    // This has to come before #close, which empties the text that #contact copies.
    this.#contact(candidate, openSMS);
    AppAnalytics.logEvent(database_page.database_page_messaging_sheet_click_sms, {
      ...this.#page.place.onPage(),
      is_bulk_sms: false,
      candidates: [candidate.id],
    });
    this.#close();
  }

  onWhatsapp(candidate: CandidateRecord): void {
    this.#contact(candidate, openWhatsapp);
    AppAnalytics.logEvent(database_page.database_page_messaging_sheet_click_whatsapp, {
      ...this.#page.place.onPage(),
      candidate: candidate.id,
    });
    this.#close();
  }

  /** Unlocks a locked candidate first. The text is copied before that, since the sheet clears it meanwhile. */
  #contact(
    candidate: CandidateRecord,
    open: (number: string, message: string, blocked?: string) => Promise<void>,
  ): void {
    // The record is looked up again instead of using the one the sheet was opened with. Whether it
    // has a number decides between opening the app now and unlocking first.
    const { id, mobile_no } = this.#page.results.latest(candidate);
    const text = this.SMSContentString;
    if (mobile_no) {
      void open(mobile_no, text);
      // Happens without waiting for the app to open. In the other branch nothing is deselected
      // here, and the callback passes its second argument on as the app's `blocked` text.
      this.#page.selection.deselectCandidates([id]);
    } else void this.#page.unlocks.unlockCandidate(id, (number, unlocked) => void open(number, text, unlocked));
  }

  async sendBulkMessages(): Promise<void> {
    if (this.isSending) return;
    const { place, results, unlocks } = this.#page;
    const candidates = this.smsCandidateList;
    const candidate_id = idsOf(candidates);
    // Logged before the unlock, so the tap is counted even if nothing is sent.
    AppAnalytics.logEvent(database_page.database_page_messaging_sheet_click_sms, {
      ...place.onPage(),
      is_bulk_sms: true,
      candidates: candidate_id,
    });
    // Set before the first wait, so that a second tap cannot start another send.
    this.isSending = true;
    // Of three recipients with one already unlocked, only the other two ids are passed on. If all
    // are unlocked, the call is made with an empty list.
    const locked = candidates.map((one) => results.latest(one)).filter(({ is_unlocked }) => !is_unlocked);
    const isUnlocked = await unlocks.unlockCandidates(idsOf(locked));
    // The employer may have closed the sheet during the unlock, and opened it for other candidates.
    const isOpen = () => this.smsCandidateList === candidates;
    // Closing the sheet during the unlock therefore stops the message, though the unlock itself
    // stands.
    if (isUnlocked && isOpen()) await this.#send(candidate_id);
    this.isSending = false;
    // Checked again, as the sheet may have changed during the sending too. If it is still the same
    // one, it closes even after a failed unlock or a refused message.
    if (isOpen()) this.#close();
  }

  /** Sends the SMS. Candidates who have received it, or may have, are deselected. */
  async #send(candidate_id: ReturnType<typeof idsOf>): Promise<void> {
    const { place, selection } = this.#page;
    // The payload names the recipients and the job post, but not the sheet's text. It is built
    // once, outside `send`, so each call of `send` carries the same data.
    const data = PayloadCodec.getEncryptedData({ candidate_id, job_post_id: place.jobpost_id });
    const send = () => callAPIs(bulkSMS({ data }));
    const about = `message to ${candidate_id.join()}`;
    const result = await sendOnce({ about, canRecur: true, content: candidate_id, send });
    // Only a refusal keeps the selection for another try. With an unknown outcome, a second
    // message could reach the same people twice.
    if (result.outcome !== 'refused') selection.deselectCandidates(candidate_id);
    if (result.status === STATUS.SUCCESS) showToast('Messages sent successfully');
    else toastFailure(result, { refused: 'Could not send messages', notKnown: AppStrings.not_known_if_sent });
  }

  onCancel(): void {
    // Logged first, because #close empties the list of recipients. A request that #send has
    // already made is not called back by closing.
    AppAnalytics.logEvent(database_page.database_page_messaging_sheet_click_cancel, {
      ...this.#page.place.onPage(),
      candidates: idsOf(this.smsCandidateList),
    });
    this.#close();
  }
}
