/*
 * Checks how a tapped face becomes feedback in the simulated marketplace, and when the sheet asks
 * to be closed. The score is sent at once; the sheet stays open only if that score has reasons to
 * choose from.
 */
import { getStore } from '@/core/stores/useStore';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { paymentRating } from '@marketplace/records/surveys';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { faces } from './faces';
import { Rating } from './Rating';
import { RatingSurvey } from './RatingSurvey';

const marketplace = useMarketplace();
const onRequestClose = jest.fn();
beforeEach(() => {
  // All tests share this mock, so calls from an earlier one would be counted.
  onRequestClose.mockClear();
});

/**
 * Taken by position: the second face has score 2 and the fourth has score 4.
 */
const [, bad, , good] = faces;
const sent = () => marketplace.state.feedback;

it('sends the score at once, and each reason after Submit', async () => {
  signInAs(4217);
  const survey = new RatingSurvey();
  await survey.getNpsStatus();
  expect(survey.showNpsFeedback).toBe(true);
  const rating = new Rating({ npsData: survey.npsData, fromProfile: false, onRequestClose });
  rating.choose(bad);
  const score = { question: 'recommendation', response: 2, source: 'app_auto' };
  await waitFor(() => expect(sent()).toEqual([score]));
  expect(onRequestClose).not.toHaveBeenCalled();

  // The source is read at each sending, so the reasons carry "app_manual" although the score went
  // out as "app_auto".
  getStore(HomeStore)._fromManual = true;
  rating.chips.forEach((chip) => (chip.isSelected = chip.title !== 'Candidates'));
  rating.submit();
  await waitFor(() => expect(sent()).toHaveLength(3));
  const reason = { question: 'improvement', source: 'app_manual' };
  // Each reason is a request of its own, so their order isn't part of the check.
  expect(sent()).toEqual(
    expect.arrayContaining([score, { ...reason, response: 'prices' }, { ...reason, response: 'support' }]),
  );
  expect(onRequestClose.mock.calls).toEqual([[2]]);
});

it.each([
  ['a score without reasons', paymentRating],
  ['a score if no score has reasons', { ...paymentRating, config: { question: 'recommendation' } }],
])('sends %s', async (_, npsData) => {
  signInAs(4217);
  new Rating({ npsData, fromProfile: false, onRequestClose }).choose(good);
  expect(onRequestClose).toHaveBeenCalledWith(4);
  await waitFor(() => expect(sent()).toEqual([expect.objectContaining({ response: 4 })]));
});

it('asks for no rating unless the marketplace wants one', async () => {
  signInAs(4211);
  const survey = new RatingSurvey();
  await survey.getNpsStatus();
  expect(survey.showNpsFeedback).toBe(false);
});
