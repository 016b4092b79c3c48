import { useMarketplace } from '@marketplace/testing';
import { CityOptions } from './CityOptions';
import { JobPostRecord } from './JobPostRecord';

const marketplace = useMarketplace();
const SUB_CITY = '/api/employer/jobposting/get-sub-city/';
const TIMINGS = '/api/employer/jobposting/jobpostconfiguration';

let job: JobPostRecord;
let options: CityOptions;

beforeEach(() => {
  job = new JobPostRecord();
  options = new CityOptions(job);
});

const chips = () => options.callCandidatesWithInArray.map(({ key }) => key);
const selected = () => options.callCandidatesWithInArray.filter(({ isSelected }) => isSelected).map(({ key }) => key);
const distance = () => [job.formInputJson.max_distance_allowed_in_km, job.formInputJson.sub_city];

async function moveTo(sub_city: string | null, loaded?: { sub_city: string }) {
  marketplace.fail(SUB_CITY, { body: { sub_city } });
  await options.getSubCities(loaded);
}

it('offers the part of the city that the locality belongs to', async () => {
  await moveTo('noida');
  expect(options.callCandidatesWithInArray.map(({ title }) => title)).toEqual([
    'Nearby areas(up to 10 km)',
    'All Noida',
    'All Delhi / NCR',
  ]);
  options.selectDeselectDistanceWithin(1);
  expect([distance(), selected()]).toEqual([['1000', 'noida'], ['1']]);
  await moveTo('gurgaon');
  expect([distance(), selected()]).toEqual([['999', undefined], ['999']]);
});

it('keeps a distance that is still offered', async () => {
  options.selectDeselectDistanceWithin(0);
  await moveTo('noida');
  options.setMaidDistance();
  expect([distance(), selected()]).toEqual([['10', null], ['10']]);
});

it('has one chip for maids, and replaces it where it doesn’t belong', async () => {
  options.setMaidDistance();
  await moveTo('noida');
  options.setMaidDistance();
  expect(chips()).toEqual(['5', '10', '1', '999']);
  options.selectDeselectDistanceWithin(0);
  options.removeMaidDistance();
  expect([chips(), distance()]).toEqual([
    ['10', '1', '999'],
    ['999', undefined],
  ]);
});

it.each([
  ['of a draft, which doesn’t name it', '', 'noida', ['1000', 'noida']],
  ['of a job', 'noida', 'noida', ['1000', 'noida']],
  ['that isn’t offered any more', 'noida', null, ['999', null]],
])('takes the sub-city %s', async (_, sub_city, offered, result) => {
  Object.assign(job.formInputJson, { max_distance_allowed_in_km: '1000', sub_city });
  options.removeMaidDistance();
  await moveTo(offered, { sub_city });
  expect(distance()).toEqual(result);
});

it('leaves a loaded job its distance when the service fails', async () => {
  Object.assign(job.formInputJson, { max_distance_allowed_in_km: '1000', sub_city: 'noida' });
  marketplace.fail(SUB_CITY);
  await options.getSubCities({ sub_city: 'noida' });
  expect([distance(), selected()]).toEqual([['1000', 'noida'], ['1']]);
});

it('takes only the answer for the latest locality', async () => {
  marketplace.fail(SUB_CITY, { body: { sub_city: 'noida' }, delay: 150 });
  const first = options.getSubCities();
  await new Promise((resolve) => setTimeout(resolve, 50));
  await moveTo(null);
  await first;
  expect(chips()).toEqual(['10', '999']);
});

it.each([
  [
    ['availability_days', 'availability_day_time'],
    [true, true, null],
  ],
  [
    ['availability_day_time', 'availability_days'],
    [true, false, null],
  ],
  [['whatsapp'], [false, false, true]],
  [[], [false, false, null]],
])('asks in a city with %j', async (experiments, shown) => {
  marketplace.fail(TIMINGS, { body: { experiments } });
  await options.checkCallTimings();
  const { showEmployerTimings, showEmployerTimingsTime, showWhatsappOption } = options;
  expect([showEmployerTimings, showEmployerTimingsTime, showWhatsappOption]).toEqual(shown);
});
