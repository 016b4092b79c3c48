import { EventTransfer } from '@/platform/eventTransfer';
import { Settings } from '@/settings';

/**
 * Returns the campaign that has led to the employer's first job post. For later posts, or without a campaign, it is the
 * app itself.
 */
export async function findReferrer(): Promise<string> {
  const { jobPosted } = await EventTransfer.checkIfJobPosted();
  const campaign = jobPosted ? null : (await EventTransfer.passCampaignData()).campaignData;
  return campaign || Settings.JOB_POST_REFERRER;
}
