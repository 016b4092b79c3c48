/*
 * Estimates how many candidates meet a job's requirements, and looks up which job posts have a
 * suggestion. The estimate depends on the request body alone, while the suggestions come from the
 * job posts in the state. Both routes need the API key, but no sign-in.
 */
import { Hono } from 'hono';
import { requireApiKey } from '../answers';
import type { Marketplace } from '../marketplace';

interface ReachRequest {
  qualification?: string;
  gender?: string;
  english_score?: string;
  max_distance?: number | string;
  experience?: string;
  min_experience?: number;
}

/** Percentage of candidates who meet the requirements, 95 without any. Each requirement lowers it. */
function reachOf({ qualification, gender, english_score, max_distance, experience, min_experience }: ReachRequest) {
  // A requirement that is missing gives undefined, NaN or 0, and the sum below counts each of
  // these as 0. For example, a graduate (50) of one gender (20) with an English score of 3 (16)
  // leaves 95 - 86 = 9.
  const reductions = [
    { tenth: 10, twelfth: 25, graduate: 50 }[qualification ?? ''],
    gender && gender !== 'both' ? 20 : 0,
    Math.max(Number(english_score) - 1, 0) * 8,
    Number(max_distance) <= 10 ? 10 : 0,
    { '1_2_years': 10, gt_2_years: 20 }[experience ?? ''],
    Math.min(min_experience ?? 0, 60) / 3,
  ];
  // However strict the requirements are, the result doesn't fall below 5.
  return Math.max(5, Math.round(reductions.reduce<number>((reach, reduction) => reach - (reduction || 0), 95)));
}

/** The requirement service: how many candidates meet a job's requirements, and which job posts have suggestions. */
export const requirementService = (marketplace: Marketplace) =>
  new Hono()
    .use(requireApiKey)
    .post('/get-candidates-reach-meter-config', async (c) => {
      const reach = reachOf(await c.req.json<ReachRequest>());
      const [reach_meter_text, reach_meter_color] =
        reach >= 60
          ? ['Great! Many candidates fit these requirements', '#359D36']
          : reach >= 30
            ? ['Some candidates fit these requirements', '#E79A12']
            : ['Few candidates fit. Try to ask for less', '#DA314B'];
      return c.json({ reach_percentage: reach, frontend_config: { reach_meter_text, reach_meter_color } });
    })
    .post('/get-iqt-suggestion', async (c) => {
      const { job_post_ids } = await c.req.json<{ job_post_ids: number[] }>();
      // The answer keeps the order of the requested ids, and an id without a job post gets false.
      const suggested = new Set(marketplace.state.jobPosts.filter((job) => job.hasSuggestion).map(({ id }) => id));
      return c.json(job_post_ids.map((id) => ({ job_post_id: id, should_show_suggestion: suggested.has(id) })));
    });
