import { callAPIs } from '@/api/callAPIs';
import { saveBasicCompanyDetails } from '@/api/endpoints/company';
import { STATUS } from '@/core/ApiResult';
import { LoginModel } from '@/core/session/LoginModel';
import { observeFields } from '@/core/stores/observeFields';
import type { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { deepEqual } from '@/core/utility/values';
import type { Position } from '@/platform/position';
import { toastFailure } from '@/ui/failures';
import type { InterviewPlace } from './InterviewPlace';
import type { ProfileVisit } from './ProfileVisit';

export const staffSizes = ['1 - 10', '11 - 50', '51 - 100', 'More than 100'] as const;

const GST_NUMBER = /^\d{2}[A-Z]{5}\d{4}[A-Z][1-9A-Z]Z[\dA-Z]$/;

/** By its form: the check digit isn't reckoned. */
export const isGSTNumber = (text: string): boolean => GST_NUMBER.test(text);

const inMicrodegrees = (degrees: number) => Number(degrees.toFixed(6));

/** Age, size, industry and GST number of the company. They are saved together with the interview address. */
export class CompanyDetails {
  establishedYear = String(new Date().getFullYear());
  noOfEmployees: string = staffSizes[0];
  industry_type = '';
  GSTNumber = '';
  /** The GST number that the service has. */
  GSTNumberAPI = '';
  /** The service has a GST number. */
  disableInput = false;
  editCompanyDetails = true;

  readonly #frame: ScreenBaseStore;
  readonly #visit: ProfileVisit;
  readonly #place: InterviewPlace;

  constructor(frame: ScreenBaseStore, visit: ProfileVisit, place: InterviewPlace) {
    this.#frame = frame;
    this.#visit = visit;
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

  /** `isSilent`: the page stays as it is meanwhile. */
  async saveCompanyDetails(isSilent = false): Promise<void> {
    const isOn = this.#visit.watch();
    if (!isSilent) this.#frame.isLoading = true;
    const typed = this.#typed;
    const { fetchGeo, markerLat, markerLng, location_address } = this.#place;
    const result = await callAPIs(
      saveBasicCompanyDetails(LoginModel.data.userId, {
        ...typed,
        ...(fetchGeo && {
          location_latitude: inMicrodegrees(markerLat),
          location_longitude: inMicrodegrees(markerLng),
        }),
        location_address,
      }),
    );
    if (result.status === STATUS.ERROR) toastFailure(result.error);
    if (!isOn()) return;
    // What isn't saved, or was typed meanwhile, stays with its "Save".
    this.editCompanyDetails = result.status === STATUS.ERROR || !deepEqual(typed, this.#typed);
    if (result.status === STATUS.SUCCESS) {
      const { gst_no } = result.data;
      if (gst_no && this.GSTNumber === typed.gst_no) this.GSTNumber = this.GSTNumberAPI = gst_no;
      this.disableInput = this.GSTNumber !== '';
    }
    this.#frame.isLoading = false;
  }

  /** The marker was dragged there. The address stays as it was written. */
  dropMarker(place: Position): void {
    this.#place.setMarkerLatLng(place.latitude, place.longitude);
    this.#place.setRegion(place);
    this.#place.fetchGeo = true;
    void this.saveCompanyDetails(true);
  }
}
