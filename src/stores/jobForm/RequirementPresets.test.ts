/*
 * Checks how the form reacts to a change of title, sector or city: which questions it shows, which
 * answers it fills in, and which answers of the employer it must leave alone. Two sources fill in
 * answers: the lookup tables, which a test has to load with `loadDocuments`, and the ideal
 * requirements, which are requested once city, sector and title are known. Delayed answers let a
 * test act as the employer while a request is under way.
 */
import * as toasts from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { signIn } from './fixture';
import { FormController } from './FormController';
import { JobTitleSkillsMap } from './JobTitleSkillsMap';

const marketplace = useMarketplace();
const showToast = jest.spyOn(toasts, 'showToast').mockImplementation(() => {});
const IDEAL = '/api/employer/jobposting/get-sector-ideal-config/';
const details = { jobQualification: 'twelfth', jobEnglish: 3, jobGender: 'female', jobLocationFilter: '999' };
/**
 * Counts failed requests as well.
 */
const idealRequests = () => marketplace.requests.filter(({ path }) => path === IDEAL).length;

let form: FormController;

beforeEach(() => {
  localStorage.clear();
  // This store is shared and outlives the form, so chips loaded by one test would otherwise show
  // up in the next.
  getStore(JobTitleSkillsMap).data = [];
  jest.clearAllMocks();
  signIn();
  form = new FormController();
  // The tables aren't loaded here. Outside the first group, answers such as "twelfth" can
  // therefore come only from this reply, unless a test loads the tables itself.
  marketplace.fail(IDEAL, { body: { details } });
});

/**
 * Sets title and sector together before the update, so the form never handles a new title with the
 * old sector. The promise also covers the ideal requirements, which tests with a delay rely on.
 */
const choose = async (job_title: string, industry: string) => {
  Object.assign(form.formInputJson, { job_title, industry });
  await form.setIndustryRelatedData();
};

describe('with the tables of the form', () => {
  beforeEach(() => form.loadDocuments());

  it('shows the chips, questions and usual answers for a title', async () => {
    form.formInputJson.city = 'mumbai';
    // With a city, the ideal requirements are requested too. Their failure leaves "tenth" from the
    // tables, which "twelfth" would otherwise replace.
    marketplace.fail(IDEAL);
    await choose('Delivery Boy', 'delivery');
    expect(form.skillsData.map(({ title }) => title)).toContain('Route knowledge');
    expect(form.jobSpecificQuestion?.delivery).toMatchObject([{ show: true, questions: { options: [{}, {}] } }]);
    expect(form).toMatchObject({ showCharges: true, showWFH: false, showTapOff: false });
    expect(form.formInputJson).toMatchObject({ qualification: 'tenth', min_salary: '14000', max_salary: '22000' });

    await choose('Telecaller', 'telecalling');
    expect(form).toMatchObject({ showCharges: false, showWFH: true, showTapOff: true });
    // The 14000 for the former title was filled in by the app, so the usual 12000 may replace it.
    expect(form.formInputJson).toMatchObject({ min_salary: '12000', should_tap_off_job: true });
    expect(form.jobSpecificQuestion?.delivery).toMatchObject([{ show: false }]);
  });

  it('does not replace a salary that the employer has typed', async () => {
    form.formInputJson.min_salary = '30000';
    await choose('Cook', 'cook');
    // The two salary fields are filled in together or not at all: the typed minimum also keeps the
    // maximum empty.
    expect(form.formInputJson).toMatchObject({ min_salary: '30000', max_salary: '' });
  });

  it('keeps the answers until the title or the sector changes', async () => {
    await choose('Cook', 'cook');
    form.getQualification(3);
    // The same title and sector again clear nothing, so "graduate" stays. The change to Driver
    // clears it, and the table then gives "tenth".
    await choose('Cook', 'cook');
    expect(form.formInputJson.qualification).toBe('graduate');
    await choose('Driver', 'driver');
    expect(form.formInputJson.qualification).toBe('tenth');
  });

  it('removes skills that were suggested for the former title, and keeps those that the employer has typed', async () => {
    await choose('Tailor', 'tailor');
    const skill = { selected: true, is_must_have: false, contexts: [] };
    form.formInputJson.skills_v2 = [
      { ...skill, label: 'Blouse stitching', value: 'blouse_stitching', is_custom: false },
      { ...skill, label: 'Punctual', value: 'Punctual', is_custom: true },
    ];
    const { skills_v2 } = form.formInputJson;
    await choose('Cook', 'cook');
    expect(form.formInputJson.skills_v2.map(({ label }) => label)).toEqual(['Punctual']);

    // The form was left before the sector of the new title was chosen.
    form = new FormController();
    // This draft has no sector, so the suggested skill has to go although no former sector is
    // known.
    form.putAlreadyFilledData({ job_title: 'Juggler', industry: '', skills_v2 }, {});
    await choose('Juggler', 'other');
    expect(form.formInputJson.skills_v2.map(({ label }) => label)).toEqual(['Punctual']);
  });

  // The answers are given by functions because `form` is created only in beforeEach, after this
  // table has been built.
  it.each([
    ['20 calls a day', 'Telecaller', 'telecalling', () => form.getTapOf(1), { should_tap_off_job: false }],
    [
      'a deposit',
      'Cook',
      'cook',
      () => form.selectDeselectAdditionalCharges(0),
      { additional_charges: { selected: true } },
    ],
  ])(
    'keeps the answer about %s, also after a title that doesn’t ask about it',
    async (_, title, sector, give, answer) => {
      await choose(title, sector);
      give();
      await choose(title, sector);
      expect(form.formInputJson).toMatchObject(answer);
      await choose('Nurse', 'nurse');
      // Nurse doesn't clear these answers. On the return to Telecaller, the app remembers that it
      // has filled in `true` once, and so leaves the employer's `false`.
      await choose(title, sector);
      expect(form.formInputJson).toMatchObject(answer);
    },
  );
});

it('shows chips and answers also if the lookup tables load after the title was chosen and can’t be cached', async () => {
  const store = jest.spyOn(storage, 'set').mockRejectedValue(new Error('The phone is full'));
  await choose('Cook', 'cook');
  expect(form.skillsData).toEqual([]);
  // No title is chosen after this, so loading the tables must itself update the form.
  await form.loadDocuments();
  expect(form.skillsData).not.toEqual([]);
  expect(form.formInputJson).toMatchObject({ qualification: 'tenth', min_salary: '15000' });
  store.mockRestore();
});

it('downloads the lookup tables once a day, and shows a toast if that fails', async () => {
  marketplace.fail('/webconfig/*');
  await form.loadDocuments();
  expect(showToast).toHaveBeenCalledWith('Something went wrong');
  marketplace.recover();
  await form.loadDocuments();
  const downloads = marketplace.requests.length;
  form = new FormController();
  await form.loadDocuments();
  // The second form gets its tables without a download, and the next check shows that they are
  // complete enough to have the questions for nurses.
  expect(marketplace.requests).toHaveLength(downloads);
  expect(form.jobSpecificQuestion).toHaveProperty('nurse');
});

describe('the ideal requirements', () => {
  beforeEach(() => {
    form.formInputJson.city = 'pune';
  });

  it('are loaded once for each city, sector and title, and fill in unanswered questions', async () => {
    await choose('Cook', 'cook');
    // The requirements for this city, sector and title are known by now, so this call fills them
    // in again without a request.
    await form.getIdealSectorConfig();
    expect(idealRequests()).toBe(1);
    expect(form.formInputJson).toMatchObject({
      qualification: 'twelfth',
      english_score: '3',
      gender: 'female',
      experience: '',
      max_distance_allowed_in_km: '999',
    });
    form.formInputJson.city = 'delhi';
    await form.getIdealSectorConfig();
    expect(idealRequests()).toBe(2);
  });

  it('do not replace what the employer has chosen while they load', async () => {
    marketplace.fail(IDEAL, { body: { details }, delay: 100 });
    const chosen = choose('Cook', 'cook');
    // The choices below must fall between the request and its answer. Made earlier, they would be
    // cleared with the change of title.
    await waitFor(() => expect(idealRequests()).toBe(1));
    form.getQualification(0);
    form.selectDeselectDistanceWithin(0);
    await chosen;
    expect(form.formInputJson).toMatchObject({
      qualification: 'less_than_tenth',
      max_distance_allowed_in_km: '10',
      gender: 'female',
    });
  });

  it('do not replace a choice that equals the answer filled in for the former title', async () => {
    await choose('Cook', 'cook');
    marketplace.fail(IDEAL, { body: { details: { jobGender: 'male' } }, delay: 100 });
    const chosen = choose('Driver', 'driver');
    await waitFor(() => expect(idealRequests()).toBe(2));
    // Index 1 is "female", the same value that was filled in for Cook. The change to Driver must
    // forget that the app filled it in, or this choice would look replaceable and become "male".
    form.getGender(1);
    await chosen;
    expect(form.formInputJson.gender).toBe('female');
  });

  it('limit the distance only in cities whose form asks for it, and not if the employer has chosen one', async () => {
    marketplace.recover();
    const distanceIn = async (city: string) => {
      form.formInputJson.city = city;
      await form.getIdealSectorConfig();
      return form.formInputJson.max_distance_allowed_in_km;
    };
    await choose('Cook', 'cook');
    // The app may change the distance at each step, because the value still equals the one it
    // filled in for the city before.
    for (const [city, distance] of Object.entries({ pune: '10', nagpur: '999', delhi: '10' }))
      expect([city, await distanceIn(city)]).toEqual([city, distance]);
    form.selectDeselectDistanceWithin(1);
    // The chosen 999 differs from the 10 filled in last for delhi, so it counts as the employer's
    // and pune no longer resets it to 10.
    expect(await distanceIn('pune')).toBe('999');
  });

  it('are used only for the latest city', async () => {
    marketplace.fail(IDEAL, { body: { details }, delay: 100 });
    const first = choose('Cook', 'cook');
    await waitFor(() => expect(idealRequests()).toBe(1));
    form.formInputJson.city = 'delhi';
    // The answer for delhi has no delay and arrives first. The late one for pune is then dropped,
    // or the qualification would be "twelfth".
    marketplace.fail(IDEAL, { body: { details: { jobGender: 'male' } } });
    await form.getIdealSectorConfig();
    await first;
    expect(form.formInputJson).toMatchObject({ gender: 'male', qualification: '' });
  });

  it('are not filled in after the title has been cleared, but are when it is chosen again', async () => {
    marketplace.fail(IDEAL, { body: { details }, delay: 100 });
    const first = choose('Cook', 'cook');
    await waitFor(() => expect(idealRequests()).toBe(1));
    // Without a sector no newer request starts, so the pending one is still the latest. Its answer
    // is dropped because the form no longer has the subject it was requested for.
    form.formInputJson.industry = '';
    await first;
    expect(form.formInputJson.gender).toBe('');
    // The dropped answer wasn't kept, so choosing the title again needs a new request.
    await choose('Cook', 'cook');
    expect(form.formInputJson.gender).toBe('female');
  });

  it.each([{ status: 500 }, { drop: true }, { body: '<html>' }])('are requested again after %j', async (failure) => {
    marketplace.fail(IDEAL, failure);
    await choose('Cook', 'cook');
    await form.getIdealSectorConfig();
    // Both calls send a request, as a failure isn't remembered as an answer, but the second
    // failure for the same subject shows no further toast.
    expect([idealRequests(), showToast.mock.calls]).toEqual([2, [['Something went wrong']]]);
    marketplace.fail(IDEAL, { body: { details } });
    await form.getIdealSectorConfig();
    await form.getIdealSectorConfig();
    // The third request succeeds, and the fourth call uses its stored answer.
    expect([idealRequests(), form.formInputJson.gender]).toEqual([3, 'female']);
  });
});
