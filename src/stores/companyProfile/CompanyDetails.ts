import { type Outcome, STATUS } from '@/core/ApiResult';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { observeFields } from '@/core/stores/observeFields';
import type { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { deepEqual } from '@/core/utility/values';
import type { Position } from '@/platform/interfaces';
import { toastFailure } from '@/ui/failures';
import type { InterviewPlace } from './InterviewPlace';
import { type ProfileFields, saveProfileFields, takeEdited } from './saveProfile';
import type { ProfilePage } from './ProfilePage';

export const staffSizes = ['1 - 10', '11 - 50', '51 - 100', 'More than 100'] as const;

const GST_NUMBER = /^\d{2}[A-Z]{5}\d{4}[A-Z][1-9A-Z]Z[\dA-Z]$/;

/** Checks the form of a GST number, but not its check digit. */
export const isGSTNumber = (text: string): boolean => GST_NUMBER.test(text);

const inMicrodegrees = (degrees: number) => Number(degrees.toFixed(6));

/** Age, size, industry and GST number of the company. They are saved together with the interview address. */
export class CompanyDetails {
  establishedYear = String(new Date().getFullYear());
  noOfEmployees: string = staffSizes[0];
  industry_type = '';
  GSTNumber = '';
  /** The GST number as the service has it. */
  GSTNumberAPI = '';
  /** Whether the service has a GST number. */
  disableInput = false;
  editCompanyDetails = true;
  /** The details as last loaded or saved, without those that a running or failed save may have changed. */
  #saved: ProfileFields = this.#typed;

  /** The result of the last "Save", which may still be running. */
  #lastSave: Promise<unknown> = Promise.resolve(true);

  readonly #frame: ScreenBaseStore;
  readonly #page: ProfilePage;
  readonly #place: InterviewPlace;

  constructor(frame: ScreenBaseStore, page: ProfilePage, place: InterviewPlace) {
    this.#frame = frame;
    this.#page = page;
    this.#place = place;
    observeFields(this);
  }

  setEstablishedYear(year: string): void {
    this.establishedYear = year;
  }

  setNoOfEmployees(size: string): void {
    this.noOfEmployees = size;
  }

  setIndustryType(industry: string): void {
    this.industry_type = industry;
  }

  setGSTNumber(typed: string): void {
    this.GSTNumber = typed.replace(/[^a-z\d]/gi, '').toUpperCase();
  }

  get isGSTNumberFixed(): boolean {
    return this.disableInput && isGSTNumber(this.GSTNumberAPI);
  }

  get #typed() {
    return {
      established_year: this.establishedYear,
      no_of_employees: this.noOfEmployees,
      gst_no: this.GSTNumber,
      industry_type: this.industry_type,
    };
  }

  /** Call this when the details have been loaded. */
  holdDetails(): void {
    this.#saved = this.#typed;
  }

  /**
   * Saves the details and the interview address. `isSilent` is for the map: no progress indicator covers the page, and
   * only edited details are sent. The GST number isn't, since it can't be corrected once it is saved.
   */
  async saveCompanyDetails(isSilent = false): Promise<Outcome> {
    const isOn = this.#page.watch();
    if (!isSilent) this.#frame.isIntrusiveLoading = true;
    const typed: ProfileFields = this.#typed;
    if (isSilent) delete typed.gst_no;
    const edited = takeEdited(typed, this.#saved);
    const place = this.#place.shownPlace;
    const address = {
      ...(place.fetchGeo && {
        location_latitude: inMicrodegrees(place.markerLat),
        location_longitude: inMicrodegrees(place.markerLng),
      }),
      location_address: place.location_address,
    };
    // A running "Save" could overwrite a new place with the former one.
    if (isSilent && !(await whileSignedIn(this.#lastSave))) return 'refused';
    const save = isSilent
      ? saveProfileFields({ ...edited, ...address })
      : saveProfileFields({ ...typed, ...address }, { ...this.#saved, ...(this.#place.isPlaceHeld && address) });
    if (!isSilent) this.#lastSave = save;
    const result = await save;
    if (result.status === STATUS.ERROR) toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    if (!isOn()) return result.outcome;
    if (!isSilent) this.#frame.isIntrusiveLoading = false;
    if (result.outcome === 'refused') this.#place.giveUpPlace(place);
    if (result.status === STATUS.ERROR) {
      // The form stays open, so that "Save" can be pressed again. On the map, the employer chooses the place again
      // instead.
      if (!isSilent) this.editCompanyDetails = true;
      return result.outcome;
    }
    this.#place.holdPlace(place);
    Object.assign(this.#saved, edited);
    // The form stays open if anything in it isn't saved yet.
    this.editCompanyDetails = !deepEqual({ gst_no: this.GSTNumberAPI, ...this.#saved }, this.#typed);
    if (isSilent) return result.outcome;
    // After a lost answer there is no data, but the typed number was found in the profile.
    const { gst_no } = result.data ?? typed;
    if (gst_no && this.GSTNumber === typed.gst_no) this.GSTNumber = this.GSTNumberAPI = this.#saved.gst_no = gst_no;
    this.disableInput = this.GSTNumberAPI !== '';
    return result.outcome;
  }

  /** Saves the place to which the marker was dragged. The text of the address stays the same. */
  dropMarker(place: Position): void {
    this.#place.setMarkerLatLng(place.latitude, place.longitude);
    this.#place.setRegion(place);
    this.#place.fetchGeo = true;
    void this.saveCompanyDetails(true);
  }
}
