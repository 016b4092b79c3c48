/*
 * Turns the free_trial part of the employer's configuration into the texts and figures of a
 * PlansBanner, or renders nothing when no trial applies.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { EmployerConfiguration } from '@/core/session/UserConfig';
import { PlansBanner } from './PlansBanner';

interface PlansBannerWrapperProps {
  userConfig?: EmployerConfiguration;
  isFreeTrial?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** Shows during a free trial what it includes and how much of that is used. */
export function PlansBannerWrapper({ userConfig, isFreeTrial, wrapperStyle }: PlansBannerWrapperProps) {
  const trial = userConfig?.free_trial;
  // A missing or zero limit fails the first check and a negative one the second, so the texts
  // below get a positive limit. The isFreeTrial flag is needed as well: a limit alone doesn't show
  // the banner.
  if (!trial?.unlock_limit || trial.unlock_limit < 0 || !isFreeTrial) return null;
  // Missing counts read as zero: a limit of 50 without an unlock_count gives "0/50". A missing
  // expiry leaves its value blank.
  const { unlock_limit, unlock_count = 0, responses_limit = 0, responses_received = 0, expiry = '' } = trial;
  return (
    <View style={wrapperStyle}>
      <PlansBanner
        plan_title="Free trial"
        info={{
          title: 'What Is Free Trial?',
          points: [
            `Unlock ${unlock_limit} Candidates from Database and get upto ${responses_limit} Candidate responses per day`,
            'Upgrade to a Paid Plan to get Unlimited responses and upto 3000 Candidate Database',
          ],
        }}
        point_list={[
          { title: 'Calls per day', value: `${responses_received}/${responses_limit}` },
          { title: 'Database unlocked', value: `${unlock_count}/${unlock_limit}` },
          { title: 'Valid till', value: expiry },
        ]}
      />
    </View>
  );
}
