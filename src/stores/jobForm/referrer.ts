import { EventTransfer } from '@/platform/eventTransfer';
import { Settings } from '@/settings';

/** Through which campaign a job post has come; after the first post, and without a campaign, through the app. */
export async function findReferrer(): Promise<string> {
  const { jobPosted } = await EventTransfer.checkIfJobPosted();
  const campaign = jobPosted ? null : (await EventTransfer.passCampaignData()).campaignData;
  return campaign || Settings.JOB_POST_REFERRER;
}
