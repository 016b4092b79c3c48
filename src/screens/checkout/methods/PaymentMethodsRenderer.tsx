import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import { IssueLine } from './IssueLine';

interface PaymentMethodsRendererProps {
  header: string;
  /** Opens the list of all banks, wallets or apps. Without it there is no "View All" link. */
  onShowViewAll?: () => void;
  /** Dims the section and shows a notice. The section's content must ignore taps by itself. */
  disableSection?: boolean;
  children: ReactNode;
}

/** The frame of a payment method's section, with its header. */
export const PaymentMethodsRenderer = ({
  header,
  onShowViewAll,
  disableSection = false,
  children,
}: PaymentMethodsRendererProps) => (
  <View style={styles.section}>
    <View style={disableSection && styles.dimmed}>
      <View style={styles.bar}>
        <AppTextView accessibilityRole="header" style={styles.header}>
          {header}
        </AppTextView>
        {onShowViewAll && (
          <Touchable label={`${AppStrings.view_all}: ${header}`} style={styles.viewAll} onPress={onShowViewAll}>
            <AppTextView style={styles.viewAllText}>{AppStrings.view_all}</AppTextView>
          </Touchable>
        )}
      </View>
      {children}
    </View>
    {disableSection && (
      <IssueLine
        text={`We are experiencing issues with ${header}. Please try another payment method or try later`}
        style={styles.issue}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  section: { marginTop: 10, backgroundColor: Colors.white },
  dimmed: { opacity: 0.5 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
    paddingLeft: 16,
    backgroundColor: Colors.lightBrandBlue,
  },
  header: { fontSize: 15, fontWeight: '600', color: Colors.text_dark },
  viewAll: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
  viewAllText: { fontSize: 14, fontWeight: '600', color: Colors.primary },
  issue: { paddingHorizontal: 16, paddingBottom: 12 },
});
