/*
 * Takes ShownJob from the params of a screen through loading, failure and retry to the open tab,
 * against a simulated marketplace.
 */
import { navigation } from '@/core/navigation/navigation';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { DATABASE, RESPONSES, ShownJob, UNLOCKED } from './ShownJob';

const marketplace = useMarketplace();
const goHome = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();

beforeEach(() => signInAs(4211));

it('loads the job post that a link names, and again after a failure', async () => {
  const shown = new ShownJob({ id: '1002', page: UNLOCKED });
  marketplace.fail('/api/employer/jobposting/edit/1002/', { drop: true });
  await shown.open();
  expect(shown).toMatchObject({ job: undefined, isLoading: false, showErrorValue: 2, showTryAgain: true });
  marketplace.recover();
  await shown.load();
  expect(shown).toMatchObject({ title: 'Sales Executive', showErrorValue: 0, tab: UNLOCKED });
});

// Without an id there is nothing to load, so `open()` leaves for the home.
it('opens the home if no job post is named', async () => {
  await new ShownJob({ id: '' }).open();
  expect(goHome).toHaveBeenCalledWith('Drawer');
});

// Position 7 has no tab: `openTab` keeps the tab chosen before, which is DATABASE because the
// params hold no `item`.
it.each([
  [{ id: 1, item: { id: 1 } }, RESPONSES],
  [{ id: 1 }, DATABASE],
  [{ id: 1, page: 7 }, DATABASE],
])('opens %p with tab %i', (params, tab) => expect(new ShownJob(params).tab).toBe(tab));
