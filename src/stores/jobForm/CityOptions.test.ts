/*
 * Checks how the distance chips and the stored distance follow the sub-city that the service
 * names, and which questions a city's experiments turn on. Each test gets a new job record and
 * options that write into it, so choices can be checked in the record as well as in the chips. The
 * service's answers are set per path before the call that requests them.
 */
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
/**
 * The record and the chips use different values for a sub-city: `max_distance_allowed_in_km` is
 * "1000" while the chip has the key "1".
 */
const distance = () => [job.formInputJson.max_distance_allowed_in_km, job.formInputJson.sub_city];

async function moveTo(sub_city: string | null) {
  // With a `body`, `fail` sets an answer that the options read as a success; without one, the
  // request fails.
  marketplace.fail(SUB_CITY, { body: { sub_city } });
  await options.getSubCities();
}

it('offers the sub-city of the locality as a distance', async () => {
  await moveTo('noida');
  expect(options.callCandidatesWithInArray.map(({ title }) => title)).toEqual([
    'Nearby areas(up to 10 km)',
    'All Noida',
    'All Delhi / NCR',
  ]);
  options.selectDeselectDistanceWithin(1);
  expect([distance(), selected()]).toEqual([['1000', 'noida'], ['1']]);
  await moveTo('gurgaon');
  // Noida is no longer offered, so the last chip is selected. Its `sub_city` is undefined beside a
  // sub-city chip, and null if there is none.
  expect([distance(), selected()]).toEqual([['999', undefined], ['999']]);
});

it('keeps a distance that is still offered', async () => {
  options.selectDeselectDistanceWithin(0);
  await moveTo('noida');
  // This puts the 5 km chip first, but the selection goes by key, so "10" stays selected at its
  // new index.
  job.formInputJson.industry = 'maid';
  expect([distance(), selected()]).toEqual([['10', null], ['10']]);
});

it('offers 5 km for maids only, and replaces that distance in other sectors', async () => {
  job.formInputJson.industry = 'maid';
  await moveTo('noida');
  expect(chips()).toEqual(['5', '10', '1', '999']);
  options.selectDeselectDistanceWithin(0);
  job.formInputJson.industry = 'cook';
  // Changing the sector alone leaves "5" in the record, although its chip is gone; this call
  // replaces it.
  options.replaceLostDistance();
  expect([chips(), distance()]).toEqual([
    ['10', '1', '999'],
    ['999', undefined],
  ]);
});

// The columns after the title are the loaded job, its stored sub-city, the offered one, and the
// expected distance with its sub-city.
it.each([
  ['a draft without a sub-city to the offered one', {}, '', 'noida', ['1000', 'noida']],
  ['a draft to the whole city if its sub-city is no longer offered', {}, 'noida', null, ['999', null]],
  ['a posted job to its own sub-city', { id: 7 }, 'noida', 'gurgaon', ['1000', 'noida']],
  ['a posted job to its own sub-city even if none is offered', { id: 7 }, 'noida', null, ['1000', 'noida']],
  ['a posted job without a sub-city to none', { id: 7 }, null, 'noida', ['1000', null]],
])('sets the distance of %s', async (_, editData, sub_city, offered, result) => {
  job.editData = editData;
  Object.assign(job.formInputJson, { max_distance_allowed_in_km: '1000', sub_city });
  marketplace.fail(SUB_CITY, { body: { sub_city: offered } });
  await options.getSubCities(editData);
  expect(distance()).toEqual(result);
  // In the last row "1000" has no sub-city, so it matches no chip and nothing is selected.
  expect(selected()).toEqual(result[0] === '999' ? ['999'] : result[1] ? ['1'] : []);
});

it('keeps the distance of a draft if the service fails', async () => {
  Object.assign(job.formInputJson, { max_distance_allowed_in_km: '1000', sub_city: 'noida' });
  marketplace.fail(SUB_CITY);
  // The argument matters: without a loaded job, the failure would clear the sub-city and select
  // "999".
  await options.getSubCities({});
  expect([distance(), selected()]).toEqual([['1000', 'noida'], ['1']]);
});

it('ignores a late answer for an earlier locality', async () => {
  marketplace.fail(SUB_CITY, { body: { sub_city: 'noida' }, delay: 150 });
  const first = options.getSubCities();
  // The first request has to be under way before `moveTo` sets another answer for the same path.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await moveTo(null);
  await first;
  expect(chips()).toEqual(['10', '999']);
});

// Of the two timing experiments, the later one in the list decides on the hours. Other names turn
// on the WhatsApp offer, which is null without them.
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
])('shows the questions of a city with the experiments %j', async (experiments, shown) => {
  marketplace.fail(TIMINGS, { body: { experiments } });
  await options.checkCallTimings();
  const { showEmployerTimings, showEmployerTimingsTime, showWhatsappOption } = options;
  expect([showEmployerTimings, showEmployerTimingsTime, showWhatsappOption]).toEqual(shown);
});
