/*
 * Shows the wallet balance with a recharge button and, if there is one, a notice about an expiring
 * bonus. The balance comes from the shared UserConfigurationModel, while the loading and tooltip
 * flags come from the store that is passed in. A restriction in the root store removes the button
 * together with its tooltip.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { _rootStore } from '@/core/stores/rootStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { inRupees } from '@/core/utility/amounts';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Tooltip } from '@/ui/widgets/Tooltip';
import { HeaderLine } from './HeaderLine';
import { RechargeButton } from './RechargeButton';

interface WalletHeaderProps {
  homeStore: HomeStore;
  /** Notice that a bonus in the wallet will expire. Null if there is none. */
  bonus: string | null;
}

export const WalletHeader = observer(function WalletHeader({ homeStore, bonus }: WalletHeaderProps) {
  const closeTooltip = () => {
    // The flag is cleared first, so the tooltip closes without waiting for the check that follows.
    homeStore.showToolTip = false;
    // Nothing waits for this promise; void marks that as intended.
    void homeStore.checkChatTooltip();
  };
  // The && passes null through, so only an actual notice reaches inRupees, which makes "₹9 bonus"
  // of "9 bonus".
  return (
    <HeaderLine
      caption={AppStrings.wallet_balance}
      value={UserConfigurationModel.balance}
      isLoading={homeStore.isUserConfigLoading}
      note={bonus && inRupees(bonus)}
    >
      {!_rootStore.restrictUserModalContent && (
        <Tooltip
          side="left"
          isVisible={homeStore.showToolTip}
          content={
            <AppTextView style={styles.tooltip}>
              {AppStrings.recharge_now_to_unlock_database_and_start_receiving_calls}
            </AppTextView>
          }
          onClose={closeTooltip}
        >
          <RechargeButton title={AppStrings.recharge} />
        </Tooltip>
      )}
    </HeaderLine>
  );
});

const styles = StyleSheet.create({ tooltip: { fontSize: 13, lineHeight: 17, color: Colors.white } });
