/*
 * Runs `CompanyProfileStore` against a simulated marketplace, with the device's image picker and
 * position mocked. Each test starts signed in, with a fresh store that has loaded its profile. A
 * test edits fields or calls the store, often while `marketplace.fail` makes a path refuse, delay
 * or lose its answer until `recover`. It then compares the store's fields and the toast with the
 * profile and the requests that the marketplace holds. Many tests leave a promise pending on
 * purpose and use `until` to act at a certain moment of a running request.
 */
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { pickImages } from '@/platform/imagePicker';
import type { PickedImage } from '@/platform/interfaces';
import { currentPosition } from '@/platform/position';
import { ProfileStore } from '@/stores/drawer/ProfileStore';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { isGSTNumber } from './CompanyDetails';
import { CompanyProfileStore } from './CompanyProfileStore';

// Both are bare mocks that return undefined until a test supplies a result, so a test has to call
// `pick` or mock the position before the store asks for it.
jest.mock('@/platform/imagePicker', () => ({ pickImages: jest.fn() }));
jest.mock('@/platform/position', () => ({ currentPosition: jest.fn() }));

const marketplace = useMarketplace();
const PROFILE = '/api/employer/payments/profile';
const MEDIA = `${PROFILE}/media`;
const UPLOADS = '/uploads/*';
const WRONG = 'Something went wrong, please try again later.';

let store: CompanyProfileStore;
// The toast is shared by all tests, so it is emptied here: a message left by an earlier test would
// end `until(() => toast.text)` at once. Signing in comes before the load, and the load is awaited
// so that edits in a test are made on a filled store.
beforeEach(async () => {
  signInAs(4211);
  toast.text = '';
  store = new CompanyProfileStore();
  await store.getData();
});

/**
 * Looks the profile up at each call and returns the marketplace's own object. Assigning to it
 * therefore plays a change by somebody else, which the store doesn't notice by itself.
 */
const saved = () => marketplace.state.employers[0]!.profile!;
/**
 * Reads are left out because the store also loads the profile from the same path. The match is by
 * prefix, so `sent(PROFILE)` includes requests to the media and perk paths too.
 */
const sent = (path: string) =>
  marketplace.requests.filter((request) => request.method !== 'GET' && request.path.startsWith(path));
const bodies = (path: string) => sent(path).map(({ body }) => body);
/**
 * Checks first and then every 5 ms. It has no limit of its own, so a condition that never comes
 * true ends in Jest's timeout for the test.
 */
const until = async (isTrue: () => unknown) => {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 5));
};

const image = (name: string): PickedImage => ({
  path: `/cache/${name}.jpg`,
  uri: `file:///cache/${name}.jpg`,
  file: new Blob([Uint8Array.of(0xff, 0xd8), name]),
  // Only the name "pdf" makes a file that can't be drawn; other names pass as pictures.
  isDrawable: async () => name !== 'pdf',
});
/**
 * Queues the answer for one call of `pickImages`. Two picks in a row serve two calls, in that
 * order.
 */
const pick = (...names: string[]) => jest.mocked(pickImages).mockResolvedValueOnce(names.map(image));
/**
 * Uploads are found by the last segment of their address: one that ends in "/x/logo.jpg" gives the
 * key "logo.jpg". Without a slash `lastIndexOf` returns -1, and the whole text is the key.
 */
const uploaded = (address = '') => marketplace.state.uploads.get(address.slice(address.lastIndexOf('/') + 1));

it('loads the profile, which can’t be edited before it has loaded', async () => {
  expect(store).toMatchObject({ skeletonLoad: false, companyName: 'Blue River Foods', markerLat: 19.1364 });
  store.reset();
  expect(store).toMatchObject({ skeletonLoad: true, companyName: '', noOfEmployees: '1 - 10' });
  // The failed load has to leave `skeletonLoad` true, as the fields are still empty and an edit
  // would start from nothing. The next load clears the error.
  marketplace.fail(PROFILE);
  await store.getData();
  expect(store).toMatchObject({ skeletonLoad: true, showErrorValue: 3, showTryAgain: true });
  marketplace.recover();
  await store.getData();
  expect(store).toMatchObject({ skeletonLoad: false, showErrorValue: 0 });
});

it('a profile that comes after the screen has closed changes nothing', async () => {
  // The load isn't awaited, so the reset happens between the request and its answer. `getData`
  // then finds its visit over and never calls `handleData`.
  const load = store.getData();
  store.reset();
  await load;
  expect(store).toMatchObject({ skeletonLoad: true, companyName: '' });
});

describe('a save', () => {
  // The three saves start together, so this also covers requests that overlap.
  const save = () => Promise.all([store.saveBasicProfile(), store.saveCompanyDetails(), store.callAddPerks()]);
  const open = { editBasicProfile: true, editCompanyDetails: true, showPerkSavedView: false };
  const closed = { editBasicProfile: false, editCompanyDetails: false, showPerkSavedView: true };

  // The columns are the title, the failure of the POST requests, whether reading the profile fails
  // too, the expected forms and the toast. A lost answer counts as success only if the profile can
  // be read to confirm it; otherwise the outcome is unknown and the forms stay open.
  it.each([
    ['is refused', { status: 400 }, false, open, WRONG],
    ['meets a broken service', { status: 502 }, false, open, WRONG],
    ['is answered with a web page', { body: '<html>' }, false, open, WRONG],
    ['is done, but its answer gets lost', { lost: true }, false, closed, ''],
    ['gets no answer, and can’t be looked up', { lost: true }, true, open, AppStrings.not_known_if_done],
  ])('that %s is reported and leaves its form open or closed', async (_, failure, isProfileLost, shown, words) => {
    // Each of the three forms gets a change of its own, so that each has something to save.
    store.setCompanyName('Blue River');
    store.setGSTNumber('27AAPFU0939F1ZV');
    store.perksAndBenefits[0]!.isSelected = true;
    // The star extends the failure to the perk path below the profile. Limiting it to POST keeps
    // the profile readable, which the row with a lost answer depends on.
    marketplace.fail(`${PROFILE}*`, { ...failure, method: 'POST' });
    if (isProfileLost) marketplace.fail(PROFILE);
    await save();
    expect(toast.text).toBe(words);
    expect(store).toMatchObject({ ...shown, companyName: 'Blue River', isLoading: false });
    marketplace.recover();
    // The second try sends what the fields still hold, so a failed save must not have cleared
    // them.
    await save();
    expect(store).toMatchObject(closed);
  });

  it('sends what was changed back after a save without an answer', async () => {
    store.setGSTNumber('27AAPFU0939F1ZV');
    const { companyName, industry_type } = store;
    // Without a method the failure covers reads as well, so the store can't find out that its save
    // was done.
    marketplace.fail(PROFILE, { lost: true });
    store.setCompanyName('Blue');
    store.setIndustryType('Fod');
    await save();
    expect(saved()).toMatchObject({ company_name: 'Blue', industry_type: 'Fod' });
    marketplace.recover();
    // The fields now equal what was loaded, while the marketplace holds "Blue" and "Fod".
    // Comparing them with the loaded values alone would find no change and leave the wrong ones
    // saved.
    store.setCompanyName(companyName);
    store.setIndustryType(industry_type);
    await save();
    expect(saved()).toMatchObject({ company_name: companyName, industry_type });
  });

  it('sends what was changed back while the map or a new logo was being saved', async () => {
    store.setGSTNumber('27AAPFU0939F1ZV');
    const { companyName, industry_type } = store;
    // The saves are done but unanswered, and reading the profile takes 100 ms. That opens a gap in
    // which the fields can be changed back while the store is still finding out what happened.
    marketplace.fail(PROFILE, { method: 'POST', lost: true });
    marketplace.fail(PROFILE, { method: 'GET', delay: 100 });
    store.setCompanyName('Blue');
    store.setIndustryType('Fod');
    const silent = [store.saveBasicProfile(true), store.saveCompanyDetails(true)];
    // Waits until both silent saves have reached the profile; changing the fields back any earlier
    // could alter what those saves send.
    await until(() => saved().company_name === 'Blue' && saved().industry_type === 'Fod');
    store.setCompanyName(companyName);
    store.setIndustryType(industry_type);
    await Promise.all([...silent, save()]);
    expect(saved()).toMatchObject({ company_name: companyName, industry_type });
    expect(store).toMatchObject(closed);
  });
});

it('a save changes only what was edited here, and keeps what a colleague has changed meanwhile', async () => {
  const address = { location_address: 'New office', location_latitude: 12.9, location_longitude: 77.6 };
  const changed = { company_name: 'Blue River Kitchen', industry_type: 'Catering', ...address };
  // The store still holds the values from its load, so these differ from its fields without having
  // been edited there.
  Object.assign(saved(), changed);
  pick('logo');
  await store.handleImageUpload(true);
  store.setGSTNumber('27AAPFU0939F1ZV');
  await store.saveCompanyDetails();
  store.setCompanyDescription('Lunch');
  await store.saveBasicProfile();
  // Only the logo, the GST number and the description were edited here. The name, industry and
  // address must still be the colleague's, although the store's fields were older.
  const edited = { profile_pic_path: store.profilePic, gst_no: store.GSTNumber, company_description: 'Lunch' };
  expect(saved()).toMatchObject({ ...changed, ...edited });

  // A place whose save got no answer is sent again with the details.
  marketplace.fail(PROFILE, { drop: true });
  store.dropMarker({ latitude: 19.07, longitude: 72.87 });
  // `dropMarker` starts its save without handing back a promise to wait for, so the toast serves
  // as the sign that the save has ended.
  await until(() => toast.text);
  marketplace.recover();
  await store.saveCompanyDetails();
  expect(saved()).toMatchObject({ industry_type: 'Catering', location_latitude: 19.07 });

  // A save must go through even if the profile can't be read at that moment.
  marketplace.fail(PROFILE, { method: 'GET' });
  store.setCompanyName('Blue River');
  await store.saveBasicProfile();
  expect(saved().company_name).toBe('Blue River');
});

it('the side menu is out of date until it has been reloaded after the last edit', async () => {
  // Taken from the shared stores, because the save has to mark the very instance that the app
  // uses.
  const menu = getStore(ProfileStore);
  await store.saveBasicProfile();
  marketplace.fail('*/profile/navbar*');
  await menu.update();
  expect(menu.isOutdated).toBe(true);
  marketplace.recover();
  // The slow update is asked for before the save, so its answer may lack the edit. It must not
  // clear the mark; only an update begun after the last edit may.
  marketplace.fail('*/profile/navbar*', { delay: 300, body: {} });
  const update = menu.update();
  await store.saveBasicProfile();
  await update;
  expect(menu.isOutdated).toBe(true);
  await menu.update();
  expect(menu.isOutdated).toBe(false);
});

describe('perks', () => {
  // The columns are the stored text, the line shown and the text written back, which defaults to
  // the stored one. Known keys come first and get their label; the rest becomes one free text, so
  // "Gym|paid_leaves|Bonus" turns into "paid_leaves|Gym Bonus". Keys are case-sensitive:
  // "Paid_Leaves" stays free text. A repeated key is kept as free text too, so nothing is lost.
  it.each([
    ['provident_fund|tea_coffee|Gym', 'Provident fund (PF), Tea / Coffee, Gym'],
    ['health_insurance', 'Health Insurance'],
    ['Free snacks', 'Free snacks'],
    ['Gym|paid_leaves|Bonus', 'Paid Leaves, Gym Bonus', 'paid_leaves|Gym Bonus'],
    ['Paid_Leaves', 'Paid_Leaves'],
    ['paid_leaves|paid_leaves', 'Paid Leaves, paid_leaves'],
  ])('reads %s and writes it again', (perk, words, written = perk) => {
    store.reset();
    store.handleData({ perks: [{ id: 7, perk }] });
    expect([store.perkText, store.getSelectedPerks()]).toEqual([words, written]);
  });

  it('saves the choice and shows it in a line, or stays with the chips when there is none', async () => {
    store.perksAndBenefits[0]!.isSelected = true;
    await store.callAddPerks();
    // The first chip, `health_insurance`, joins the perks of the loaded profile. "Uniform" has no
    // chip and comes last, as free text.
    expect(bodies(`${PROFILE}/perk`)).toEqual([
      { id: 4211, industry: 'all', perk: 'health_insurance|paid_leaves|lunch_dinner|Uniform' },
    ]);
    expect(store).toMatchObject({ showPerkSavedView: true, isAddPerksAPIBeingCalled: false });
    store.clearPerks();
    store.otherBenefits = '';
    await store.callAddPerks();
    expect(store.showPerkSavedView).toBe(false);
  });

  it('shows them as saved only when they are', async () => {
    marketplace.fail(`${PROFILE}/perk`, { body: {}, delay: 50 });
    const save = store.callAddPerks();
    // The choice changes while the save is under way, so its answer must not present the new
    // choice as saved.
    store.perksAndBenefits[0]!.isSelected = true;
    await save;
    expect(store.showPerkSavedView).toBe(false);
    // This flag is not among the fields that a reset restores, so it survives the visit. Loading a
    // profile without perks has to turn it off.
    store.showPerkSavedView = true;
    store.reset();
    store.handleData({});
    expect(store).toMatchObject({ perkText: '', showPerkSavedView: false });
  });

  it('reports a failure when the service has no record to save them in', async () => {
    // An empty list means that there is no record to address, so no request may go out, and the
    // failure is reported by the store itself.
    store.perks = [];
    await store.callAddPerks();
    expect([bodies(`${PROFILE}/perk`), toast.text]).toEqual([[], WRONG]);
  });
});

describe('details', () => {
  // The rows differ from the first in one point each. The 13th character may be 1 or A but not 0,
  // the 14th has to be Z, and 14 or 16 characters are refused, as is an empty text.
  it.each([
    ['27AAPFU0939F1ZV', true],
    ['27AAPFU0939FAZ9', true],
    ['27AAPFU0939F0ZV', false],
    ['27AAPFU0939F1YV', false],
    ['27AAPFU0939F1Z', false],
    ['27AAPFU0939F1ZV1', false],
    ['', false],
  ])('the GST number "%s" is valid: %s', (text, isValid) => {
    expect(isGSTNumber(text)).toBe(isValid);
  });

  it('saves them with the interview address, and then the GST number is fixed', async () => {
    // Spaces, the hyphen and lower case are accepted as typed; the request below carries the
    // number without them and in capitals.
    store.setGSTNumber('27 aapfu-0939f1zv');
    await store.saveCompanyDetails();
    // `toEqual` checks the whole body. "Save" sends the unedited details as well, unlike the map's
    // save in the next test, which sends the place and the edited field only.
    expect(bodies(PROFILE)).toEqual([
      {
        established_year: '2015',
        no_of_employees: '11 - 50',
        location_latitude: 19.1364,
        location_longitude: 72.8296,
        location_address: store.location_address,
        gst_no: '27AAPFU0939F1ZV',
        industry_type: 'Food',
      },
    ]);
    expect(store).toMatchObject({ isGSTNumberFixed: true, editCompanyDetails: false, isLoading: false });
  });

  it('the map saves edited details, too, but no GST number, and keeps what a colleague has changed', async () => {
    store.setNoOfEmployees('51 - 100');
    await store.saveCompanyDetails(true);
    const { location_address, location_latitude, location_longitude } = saved();
    const place = { location_address, location_latitude, location_longitude };
    expect([bodies(PROFILE), store.editCompanyDetails]).toEqual([[{ ...place, no_of_employees: '51 - 100' }], false]);

    // "51 - 100" has been saved above, so it is no longer a pending edit. When a colleague sets
    // "11 - 50", the next save must not send the old choice again.
    const changed = { established_year: '2016', no_of_employees: '11 - 50' };
    Object.assign(saved(), changed);
    store.setIndustryType('Catering');
    store.setGSTNumber('27AAPFU0939F1ZV');
    await store.saveCompanyDetails(true);
    expect(saved()).toMatchObject({ ...changed, industry_type: 'Catering', gst_no: '' });
    // The map leaves the GST number unsent, so it stays in its field, can still be changed, and
    // keeps the form open.
    expect(store).toMatchObject({ GSTNumber: '27AAPFU0939F1ZV', isGSTNumberFixed: false, editCompanyDetails: true });
    // "Catering" is already saved, so it doesn't count as an edit either, and "Food" must survive
    // both saves that follow.
    saved().industry_type = 'Food';
    marketplace.fail(PROFILE, { method: 'POST', delay: 300 });
    const late = store.saveCompanyDetails(true);
    // The third request is the delayed one. Waiting for it makes sure that "Save" starts while the
    // map's save is still running.
    await until(() => bodies(PROFILE).length === 3);
    marketplace.recover();
    await store.saveCompanyDetails();
    await late;
    expect(saved()).toMatchObject({ ...changed, industry_type: 'Food', gst_no: '27AAPFU0939F1ZV' });
    expect(store.editCompanyDetails).toBe(false);
  });

  it('saves no place before one is known, and then the phone’s position with the next save', async () => {
    // Zero and an empty text both stand for an unknown coordinate. The profile handled next has a
    // latitude only, and half a place counts as none: the field is left out of the request instead
    // of being sent as 0.
    Object.assign(saved(), { location_latitude: 0, location_longitude: '' });
    store.handleData({ location_latitude: 19.1 });
    await store.saveCompanyDetails();
    expect(bodies(PROFILE)[0]).not.toHaveProperty('location_latitude');

    jest.mocked(currentPosition).mockResolvedValue({ latitude: 12.9, longitude: 77.60000049 });
    await store.findEmployer();
    expect(store).toMatchObject({ region: { latitude: 12.9 }, markerLng: 77.60000049 });
    // The phone's position only moves the marker. The count is still one, so nothing has been
    // saved until the next "Save".
    expect(sent(PROFILE)).toHaveLength(1);
    await store.saveCompanyDetails();
    // Places are saved with six decimals, so 77.60000049 becomes 77.6, while the marker keeps the
    // full number.
    expect(saved()).toMatchObject({ location_latitude: 12.9, location_longitude: 77.6 });

    store.dropMarker({ latitude: 19.07603721, longitude: 72.8777 });
    // Dropping the marker saves without a further call. 19.07603721 is rounded to 19.076037.
    await until(() => String(saved().location_latitude) === '19.076037');
    // The mocked phone is still at 12.9. Once a place is known, `findEmployer` must not replace
    // it.
    await store.findEmployer();
    expect(store.markerLat).toBe(19.07603721);
  });

  // The first row fails before the coordinates are known, the second after, when only the save
  // goes wrong. Both have to end in the same state.
  it.each([
    ['can’t be found', '/places/details/*', { status: 500 }],
    ['can’t be saved', PROFILE, { status: 400, method: 'POST' }],
  ])('after a picked address that %s, the former one and the results are back', async (_, path, failure) => {
    // This closes the form, so the later check of `editCompanyDetails` shows that a failed pick
    // doesn't open it again.
    await store.saveCompanyDetails();
    const { shownPlace } = store;
    store.searchAddress('powai');
    await until(() => store.foundPlaces.length);
    const { foundPlaces } = store;
    marketplace.fail(path, failure);
    await store.pickPlace(foundPlaces[0]!);
    expect(toast.text).toBe(WRONG);
    expect(store).toMatchObject({ shownPlace, foundPlaces, addressText: 'powai', editCompanyDetails: false });
    marketplace.recover();
    // The restored results must still be usable: the same one is picked again without a new
    // search.
    await store.pickPlace(foundPlaces[0]!);
    expect(store.location_address).toBe(saved().location_address);
    expect(store.location_address).toMatch(/^Lake Side/);
  });

  it('finds an address by its words and makes it the interview address', async () => {
    // The second text follows at once and replaces the first, hence the single request for
    // suggestions that is expected below.
    store.searchAddress('po');
    store.searchAddress('powai');
    await until(() => store.foundPlaces.length);
    await store.pickPlace(store.foundPlaces[0]!);
    expect(marketplace.requests.filter(({ path }) => path.includes('autocomplete'))).toHaveLength(1);
    expect(saved()).toMatchObject({
      location_address: 'Lake Side Towers\nHiranandani Gardens, Powai, Mumbai, Maharashtra 400076, India',
      location_latitude: 19.1176,
    });
    expect(store).toMatchObject({ foundPlaces: [], region: { latitude: 19.1176 }, markerLng: 72.906 });
  });

  it.each([false, true])('keep an address picked just before "Save", also if the page is left: %s', async (isLeft) => {
    store.searchAddress('powai');
    await until(() => store.foundPlaces.length);
    store.setGSTNumber('27AAPFU0939F1ZV');
    // The address takes 50 ms and reading the profile 150 ms. "Save" is thus pressed before the
    // address is known, and the page is left after it has arrived but while the saves are still
    // running.
    marketplace.fail('/places/details/*', { delay: 50 });
    marketplace.fail(PROFILE, { method: 'GET', delay: 150 });
    const saves = [store.pickPlace(store.foundPlaces[0]!), store.saveCompanyDetails()];
    await until(() => store.location_address.includes('Powai'));
    if (isLeft) store.reset();
    await Promise.all(saves);
    expect(saved().location_address).toContain('Powai');
    // A reset opens the form for the next visit, and a save that ends later must not close it.
    expect(store.editCompanyDetails).toBe(isLeft);
  });

  it('are saved with the map after a refused GST number was deleted again', async () => {
    store.setGSTNumber('27AAPFU0939F1ZV');
    marketplace.fail(PROFILE, { method: 'POST', status: 400 });
    await store.saveCompanyDetails();
    marketplace.recover();
    // Deleting the number leaves nothing unsent. If the refused one still counted as an edit, the
    // map's save would keep the form open.
    store.setGSTNumber('');
    await store.saveCompanyDetails(true);
    expect(store.editCompanyDetails).toBe(false);
  });

  it('says why no address is found, until the connection is back', async () => {
    store.searchAddress('nowhere');
    await until(() => store.addressHint);
    expect(store.addressHint).toBe('No address found');
    marketplace.fail('/places/*', { drop: true });
    store.searchAddress('powai');
    await until(() => store.addressHint !== 'No address found');
    expect(store.addressHint).toMatch(/internet/i);
    marketplace.recover();
    // No new search is made after the connection is back, so the store has to repeat the last one
    // by itself.
    await until(() => store.foundPlaces.length);
    expect(store.addressHint).toBe('');
  });
});

describe('logo', () => {
  it('uploads the picture itself and saves it at once', async () => {
    pick('logo');
    // The name is a pending edit. With `true` the logo is saved at once, and that save takes the
    // name along.
    store.setCompanyName('Blue River');
    await store.handleImageUpload(true);
    expect(bodies('/generic')).toEqual([{ origin: 'employer_profile', filename: 'logo.jpg' }]);
    expect(saved()).toMatchObject({ company_name: 'Blue River', profile_pic_path: store.profilePic });
    // The address that is kept must have no query part. The bytes checked next prove that the
    // file's content was sent, not just its name.
    expect(store.profilePic).not.toContain('?');
    expect([...uploaded(store.profilePic)!.slice(0, 2)]).toEqual([0xff, 0xd8]);
    expect(store).toMatchObject({ profilePicBlob: undefined, editBasicProfile: false });
  });

  it('is saved with "Save", also when that is pressed during the upload', async () => {
    pick('first');
    // Without `true` the logo is uploaded but waits for "Save": the form stays open and the
    // profile has no logo yet.
    await store.handleImageUpload();
    expect([store.editBasicProfile, saved().profile_pic_path]).toEqual([true, '']);
    await store.saveBasicProfile();
    expect(saved().profile_pic_path).toContain('first');

    marketplace.fail(UPLOADS, { delay: 100 });
    pick('second');
    const upload = store.handleImageUpload();
    await until(() => store.isLogoUploading);
    // This returns while the upload still runs, so the picked file is still shown. The logo then
    // gets into the profile when the upload ends, without a second press.
    await store.saveBasicProfile();
    expect(store.profilePicBlob).toBeDefined();
    await upload;
    expect(saved().profile_pic_path).toContain('second');
    expect(store.profilePicBlob).toBeUndefined();
  });

  it('tells that an upload has failed, and shows the former logo again', async () => {
    marketplace.fail(UPLOADS);
    pick('logo');
    await store.handleImageUpload(true);
    expect(store).toMatchObject({ profilePicBlob: undefined, profilePic: '', isLogoUploading: false });
    expect([toast.text, bodies(PROFILE)]).toEqual([WRONG, []]);
  });

  it('saves nothing but the logo when the screen has closed meanwhile', async () => {
    marketplace.fail(UPLOADS, { delay: 50 });
    pick('logo');
    const upload = store.handleImageUpload(true);
    await until(() => store.isLogoUploading);
    store.reset();
    await upload;
    // The reset has emptied the fields. Sending them along with the logo would overwrite the
    // company's name with an empty text, so the body may hold the logo alone.
    expect(bodies(PROFILE)).toEqual([{ profile_pic_path: expect.stringContaining('logo') }]);
    expect([saved().company_name, store.profilePic]).toEqual(['Blue River Foods', '']);
  });
});

it('keeps picked files in memory as long as they are shown or sent, and no longer', async () => {
  const letGo = jest.spyOn(URL, 'revokeObjectURL');
  marketplace.fail('/uploads/*second.jpg', { delay: 300 });
  // One file that can't be drawn, two good ones and more than the gallery accepts. The refused and
  // the surplus files have to be let go at once.
  pick('pdf', 'first', 'second', ...Array<string>(8).fill('excess'));
  const adding = store.addPhotos();
  pick('logo');
  // At this point the first photo is registered and the logo uploaded, while "second" is held up
  // by its delay.
  await Promise.all([until(() => store.gallery[0]?.id), store.handleImageUpload()]);
  // A file counts as kept until its address has been passed to `revokeObjectURL`.
  const isKept = (name: string) => !letGo.mock.calls.flat().includes(image(name).uri);
  expect(['pdf', 'excess', 'first', 'logo'].map(isKept)).toEqual([false, false, true, true]);
  store.reset();
  // Closing the screen releases what was only shown. "second" is still being sent, so it has to
  // stay until `adding` has ended.
  expect(['first', 'second', 'logo'].map(isKept)).toEqual([false, true, false]);
  await adding;
  expect(isKept('second')).toBe(false);
});

it('refuses a file that can’t be shown as a picture, and keeps the former one', async () => {
  store.profilePic = 'former.jpg';
  pick('pdf');
  await store.handleImageUpload(true);
  expect([toast.text, store.profilePic, store.profilePicBlob]).toEqual([
    AppStrings.not_a_picture,
    'former.jpg',
    undefined,
  ]);
  // A bad file among several is skipped and doesn't stop the others.
  pick('pdf', 'a');
  await store.addPhotos();
  expect(saved().media.map(({ url }) => url.slice(-5))).toEqual(['a.jpg']);
  expect(store.gallery).toHaveLength(1);
});

describe('office photos', () => {
  it('shows several at once and uploads one after the other, each with an outcome of its own', async () => {
    marketplace.fail('/uploads/*b.jpg');
    pick('a', 'b', 'c');
    const adding = store.addPhotos();
    await until(() => store.uploads);
    expect(store.gallery.map(({ picked }) => picked?.path.slice(-5))).toEqual(['a.jpg', 'b.jpg', 'c.jpg']);
    await adding;
    const steps = sent('/').map(({ path }) => /generic|.\.jpg|media/.exec(path)?.[0]);
    // A photo takes three steps: asking for an upload address, sending the file and registering
    // it. The failed "b" has no third step, and "c" starts only after "b" has ended.
    expect(steps.join()).toBe('generic,a.jpg,media,generic,b.jpg,generic,c.jpg,media');
    expect(store.gallery.map(({ id }) => Boolean(id))).toEqual([true, false, true]);
    expect(saved().media.map(({ url }) => uploaded(url) !== undefined)).toEqual([true, true]);
    expect(store.uploads).toBe(0);

    // "b" has no id, since it never got into the profile. Removing it sends nothing, and the count
    // stays at the two registrations.
    await store.handleDeleteImage(store.gallery[1]!.id, 1);
    expect(bodies(MEDIA)).toHaveLength(2);
    await store.handleDeleteImage(store.gallery[0]!.id, 0);
    expect([saved().media.length, toast.text]).toEqual([1, 'Successfully deleted Image']);
  });

  // The columns are the title, the slowed path, the position deleted and the requests expected. A
  // registration under way can't be called back, so it is followed by a deletion; in the earlier
  // stages the photo is simply never registered.
  it.each([
    ['while it waits', UPLOADS, 1, ['add']],
    ['while it is uploaded', UPLOADS, 0, ['add']],
    ['while it is registered', MEDIA, 0, ['add', 'delete', 'add']],
  ])('a photo that was deleted %s doesn’t get into the profile', async (_, slow, position, actions) => {
    marketplace.fail(slow, { delay: 100 });
    pick('a', 'b');
    const adding = store.addPhotos();
    // `sent` compares prefixes, so the star has to go. At this moment "a" is in its slow step and
    // "b" still waits.
    await until(() => sent(slow.replace('*', '')).length);
    await store.handleDeleteImage(undefined, position);
    await adding;
    expect(sent(MEDIA).map(({ body }) => (body as { action_type: string }).action_type)).toEqual(actions);
    expect(saved().media.map(({ url }) => url.slice(-5))).toEqual([position ? 'a.jpg' : 'b.jpg']);
    // A photo deleted while waiting isn't even uploaded, so one upload is left instead of two.
    expect(sent(UPLOADS.replace('*', ''))).toHaveLength(position ? 1 : 2);
  });

  it('doesn’t upload photos that still wait when the employer signs out', async () => {
    marketplace.fail(UPLOADS, { delay: 50 });
    pick('a', 'b');
    const adding = store.addPhotos();
    await until(() => sent(UPLOADS.replace('*', '')).length);
    // The account changes while "a" is being uploaded. "b" never asks for an address, and "a"
    // isn't registered either, as it would end up in the wrong profile.
    signInAs(4212);
    await adding;
    expect([sent('/generic').length, sent(MEDIA)]).toEqual([1, []]);
  });

  it('shows photos that are still being uploaded when the screen opens again', async () => {
    marketplace.fail(UPLOADS, { delay: 50 });
    pick('a');
    const adding = store.addPhotos();
    await until(() => store.uploads);
    store.reset();
    expect(store.gallery).toEqual([]);
    await store.getData();
    expect(store.gallery).toHaveLength(1);
    await adding;
    // Photos added in this visit may carry extra fields such as the picked file, so only the
    // profile's fields are compared. After a new load the entries have to be exactly equal.
    expect(store.gallery).toMatchObject(saved().media);
    store.reset();
    await store.getData();
    expect(store.gallery).toEqual(saved().media);
  });

  // A refusal brings the photo back, so two are left. With a lost answer the profile shows that
  // the deletion was done, so one is left and success is reported.
  it.each([
    ['was refused', { status: 400 }, 2, WRONG],
    ['is done, but its answer gets lost', { lost: true }, 1, 'Successfully deleted Image'],
  ])('a photo whose deletion %s is shown as the profile has it', async (_, failure, left, words) => {
    pick('a', 'b');
    await store.addPhotos();
    marketplace.fail(MEDIA, failure);
    await store.handleDeleteImage(store.gallery[0]!.id, 0);
    expect(toast.text).toBe(words);
    expect(store.gallery).toMatchObject(saved().media);
    expect(store.gallery).toHaveLength(left);
  });

  it('looks in the profile for a photo whose registration got no answer', async () => {
    marketplace.fail(MEDIA, { lost: true });
    pick('a');
    await store.addPhotos();
    // The id can't come from the lost answer, so it has to be read from the profile.
    expect([toast.text, store.gallery[0]!.id]).toEqual(['Uploaded successfully', saved().media[0]!.id]);
  });

  it('a photo that arrives late can be deleted, so that a second try doesn’t put it there twice', async () => {
    marketplace.fail(MEDIA, { drop: true });
    pick('a');
    await store.addPhotos();
    expect(toast.text).toBe(AppStrings.not_known_if_done);
    marketplace.recover();
    // Plays a registration that takes effect after the store gave up on it. The store doesn't know
    // id 7 and shares only the address with this entry, yet the deletion has to remove it from the
    // profile too.
    saved().media.push({ id: 7, url: store.gallery[0]!.url! });
    await store.handleDeleteImage(undefined, 0);
    expect([saved().media, store.gallery]).toEqual([[], []]);
  });
});
