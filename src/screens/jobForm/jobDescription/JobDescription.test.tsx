/*
 * Checks when the description step asks the mocked marketplace for the reach of a job, and when
 * the card that displays it becomes visible. The first test mounts the whole step on a fresh
 * store, while the second draws the card alone and changes its props.
 */
import { act, render, screen } from '@testing-library/react-native';
import { forgetAccountData } from '@/core/session/accountData';
import { putStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { useMarketplace } from '@marketplace/testing';
import { untilAnswered } from '../../../../jest/untilAnswered';
import { CandidatesReachMeter } from '../reachMeter/CandidatesReachMeter';
import { JobDescription } from './JobDescription';

const marketplace = useMarketplace();

it('requests the reach once when the step opens, with the default distance', async () => {
  forgetAccountData();
  const form = new FormController();
  putStore(FormController, form);
  Object.assign(form.formInputJson, { job_title: 'Cook', industry: 'cook', city: 'pune' });
  render(<JobDescription origin={{ fromCreateUser: false, fromBottomBar: false, fromEdit: false }} />);
  await act(untilAnswered);
  const asked = marketplace.requests.filter(({ path }) => path.includes('reach-meter'));
  // The list has one element, so a second request fails the test, and so does one sent before the
  // step has set its default distance.
  expect(asked.map(({ body }) => body)).toMatchObject([{ max_distance: '999' }]);
});

it('shows the card with the reach only once the reach is known', () => {
  render(<CandidatesReachMeter data={{}} />);
  expect(screen.root).not.toBeVisible();
  // Zero is a known reach, so the card must not treat it like a missing one.
  screen.rerender(<CandidatesReachMeter data={{ reach_percentage: 0 }} />);
  expect(screen.root).toBeVisible();
});
