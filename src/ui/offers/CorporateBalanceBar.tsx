/*
 * Lays out ready-made texts in an accordion: the plan and its expiry in the title, three usage
 * figures in the part that opens. It neither calculates nor keeps state. The props have the shape
 * that `corporateUsage` builds from the employer's account, so fallbacks for missing figures
 * belong there.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AccordionElement } from '@/ui/widgets/AccordionElement';
import { AppTextView } from '@/ui/widgets/AppTextView';
import type { CorporateUsage } from './corporateUsage';

/** A collapsible bar with the plan of a corporate employer and how much of it is used. */
export function CorporateBalanceBar(usage: CorporateUsage) {
  const { planName, corporateExpiry } = usage;
  // The captions also serve as React keys below, so they must differ from each other. The values
  // are finished texts such as "3 / 10".
  const figures = [
    { caption: 'Jobs Live', value: usage.jobpostLiveData },
    { caption: 'Responses', value: usage.responseData },
    { caption: 'Database Unlocked', value: usage.databaseUnlockData },
  ];
  // Missing plan data arrives as an empty string, not as undefined. An empty name becomes
  // "Corporate Plan", and an empty expiry leaves out the "Valid till" text.
  return (
    <AccordionElement
      alignImageRight
      containerStyles={styles.bar}
      Title={
        <View style={styles.header}>
          <AppTextView style={styles.plan}>{planName || 'Corporate Plan'}</AppTextView>
          <AppTextView style={styles.faded}>|</AppTextView>
          {corporateExpiry !== '' && <AppTextView style={styles.faded}>Valid till {corporateExpiry}</AppTextView>}
        </View>
      }
      ExpandedElement={
        <View style={styles.figures}>
          {figures.map(({ caption, value }) => (
            <View key={caption} style={styles.figure}>
              <AppTextView style={styles.faded}>{caption}</AppTextView>
              <AppTextView style={styles.value}>{value}</AppTextView>
            </View>
          ))}
        </View>
      }
    />
  );
}

/**
 * `flexWrap` moves the expiry to a second line if the plan's name is long, and `flexShrink` lets
 * wide figures wrap within the row.
 */
const styles = StyleSheet.create({
  bar: { padding: 15, backgroundColor: Colors.white },
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 8 },
  plan: { fontSize: 16, fontWeight: 'bold', color: Colors.greyText },
  faded: { fontSize: 12, color: Colors.text },
  figures: { flexDirection: 'row', justifyContent: 'space-between', gap: 10, marginTop: 15 },
  figure: { flexShrink: 1 },
  value: { marginTop: 4, fontSize: 14, fontWeight: 'bold', color: Colors.greyText },
});
