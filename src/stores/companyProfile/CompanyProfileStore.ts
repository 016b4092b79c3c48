/*
 * Joins the parts of the company profile screen into one store and loads, fills and resets them.
 * `getData` fetches the profile and hands a good answer to `handleData`, which spreads it over the
 * parts; an error sets the error fields and leaves the skeleton showing. `init` ends the visit, so
 * that an answer still on its way is dropped, and `getData` can then start the next one.
 */
import { callAPIs } from '@/api/callAPIs';
import { type CompanyProfileData, getCompanyProfileData } from '@/api/endpoints/company';
import { STATUS } from '@/core/ApiResult';
import { startTransaction } from '@/core/startTransaction';
import { facadeOf } from '@/core/stores/facadeOf';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { errorTypeOf } from '@/ui/failures';
import { AddressSearch } from './AddressSearch';
import { BasicProfile } from './BasicProfile';
import { CompanyDetails } from './CompanyDetails';
import { areaAround, InterviewPlace } from './InterviewPlace';
import { OfficeGallery } from './OfficeGallery';
import { Perks } from './Perks';
import { ProfilePage } from './ProfilePage';

/** The fields that are reset after a visit. The chosen tab, the view of the perks and the like stay as they were. */
const fieldsToReset = [
  'isIntrusiveLoading',
  'skeletonLoad',
  'companyName',
  'companyDescription',
  'profilePic',
  'profilePicBlob',
  'isLogoUploading',
  'editBasicProfile',
  'establishedYear',
  'noOfEmployees',
  'industry_type',
  'GSTNumber',
  'GSTNumberAPI',
  'disableInput',
  'editCompanyDetails',
  'location_address',
  'markerLat',
  'markerLng',
  'region',
  'addressText',
  'foundPlaces',
  'addressHint',
  'perks',
  'otherBenefits',
  'isAddPerksAPIBeingCalled',
] as const satisfies readonly (keyof CompanyProfileStore)[];

/**
 * Parts that depend on each other get the same `frame`, `page`, `place` or `details` object;
 * separate instances would not see each other's state. The shared ones are therefore created
 * first.
 */
function createParts() {
  const frame = new ScreenBaseStore();
  const page = new ProfilePage();
  const place = new InterviewPlace(page);
  const details = new CompanyDetails(frame, page, place);
  return {
    frame,
    page,
    place,
    details,
    basics: new BasicProfile(frame, page),
    addressSearch: new AddressSearch(place, details),
    photos: new OfficeGallery(),
    benefits: new Perks(page),
  };
}

/** The company as candidates see it. */
export class CompanyProfileStore extends facadeOf<ReturnType<typeof createParts>>() {
  constructor() {
    super(createParts());
  }

  async getData(): Promise<void> {
    // Taken before the request, so that `isOn` can tell afterwards whether this visit still lasts.
    // The trace is finished before that check and so ends for a closed screen too.
    const isOn = this.page.watch();
    this.showErrorValue = 0;
    const trace = startTransaction('my-profile');
    const result = await callAPIs(getCompanyProfileData());
    trace?.finish();
    if (!isOn()) return;
    if (result.status === STATUS.ERROR) {
      this.showErrorValue = errorTypeOf(result);
      this.showTryAgain = true;
      return;
    }
    this.handleData(result.data);
    this.skeletonLoad = false;
  }

  /** Fills the fields from a profile. What the profile lacks becomes empty. */
  handleData(profile: CompanyProfileData): void {
    const { location_latitude: latitude = 0, location_longitude: longitude = 0, gst_no = '' } = profile;
    this.companyName = profile.company_name ?? '';
    this.companyDescription = profile.company_description ?? '';
    this.profilePic = profile.profile_pic_path ?? '';
    // This call, like `holdDetails` and `holdPlace`, follows the fields of its group, so it runs
    // when they already have the loaded values.
    this.holdBasics();
    this.establishedYear = profile.established_year ?? '';
    this.noOfEmployees = profile.no_of_employees ?? '';
    this.industry_type = profile.industry_type ?? '';
    this.GSTNumber = this.GSTNumberAPI = gst_no;
    // A number that the profile already has locks its input.
    this.disableInput = gst_no !== '';
    this.holdDetails();
    this.location_address = profile.location_address ?? '';
    // A missing coordinate was set to 0, which counts as unknown: latitude 19.1 without a
    // longitude gives false.
    this.fetchGeo = Boolean(latitude && longitude);
    this.setMarkerLatLng(latitude, longitude);
    this.region = areaAround({ latitude, longitude });
    this.holdPlace();
    this.showPhotos(profile.media);
    this.perks = profile.perks ?? [];
    this.setPerks();
    // `setPerks` doesn't update the line of perks if the profile has none.
    this.setPerkText();
  }

  /** Resets the store after a visit. */
  init(): void {
    this.page.end();
    this.addressSearch.endSearch();
    // A new store supplies the initial values, so they needn't be repeated here. It is dropped
    // afterwards, so its objects aren't shared.
    const first = new CompanyProfileStore();
    for (const field of fieldsToReset) Object.assign(this, { [field]: first[field] });
    // The chips are not in `fieldsToReset` and have to be cleared separately.
    this.clearPerks();
    this.leavePhotos();
  }

  reset(): void {
    this.init();
  }
}
