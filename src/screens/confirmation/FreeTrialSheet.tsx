/*
 * Offers the free trial in a sheet over the confirmation page, with a list of included benefits
 * and a second list for paid plans. The texts, the icon and the decision to show it come from the
 * shared store, so the sheet appears by itself once loading has ended. Whether it was closed is
 * kept in the component alone. The main button closes the sheet and opens the pricing, and the
 * other ways out just close it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { openPricing } from '@/core/navigation/openPricing';
import { useStore } from '@/core/stores/useStore';
import { ScrollView } from '@/platform/ScrollView';
import { ConfirmDetailStore } from '@/stores/confirmation/ConfirmDetailStore';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CloseButton } from '@/ui/widgets/CloseButton';
import { SheetWindow } from '@/ui/widgets/SheetWindow';
import { Touchable } from '@/ui/widgets/Touchable';

interface BenefitsProps {
  /**
   * Each part may be missing: without a title there is no heading, and without points there are no
   * rows.
   */
  benefits?: { title?: string; points?: string[] };
  /**
   * Chooses the mark of each row: a green tick if true, an empty circle if false.
   */
  isIncluded: boolean;
}

/**
 * The two defaults let an undefined block pass through destructuring and map, so it renders as an
 * empty view instead of throwing. Rows have no state of their own, so their position is enough as
 * a key.
 */
const Benefits = ({ benefits: { title, points = [] } = {}, isIncluded }: BenefitsProps) => (
  <View style={styles.benefits}>
    {!!title && <AppTextView style={styles.benefitsTitle}>{title}</AppTextView>}
    {points.map((point, position) => (
      <View key={position} style={styles.point}>
        <MaterialCommunityIcons
          name={isIncluded ? 'check-circle' : 'checkbox-blank-circle-outline'}
          size={18}
          color={isIncluded ? Colors.txt_green : Colors.text}
        />
        <AppTextView style={styles.pointText}>{point}</AppTextView>
      </View>
    ))}
  </View>
);

/** Shows a new employer the benefits of the free trial and the further ones of paid plans. */
export const FreeTrialSheet = observer(function FreeTrialSheet() {
  const { isLoading, isNewUser, freeTrialData } = useStore(ConfirmDetailStore);
  // Starts open, but the checks below decide when the sheet is first seen. After a close it stays
  // shut until the component is mounted anew, even if the store loads again.
  const [isOpen, setIsOpen] = useState(true);
  const { height } = useWindowDimensions();
  const { show, data } = freeTrialData;
  // One failed check is enough to show nothing. For example, a new user whose data has arrived
  // with show false sees no sheet. The return has to stay below the hooks, which must run in the
  // same order on each render.
  if (!isOpen || isLoading || !isNewUser || !show || !data) return null;
  const close = () => setIsOpen(false);
  // Closes the sheet first, so that it isn't still open over this page if the user comes back from
  // the pricing.
  const redirectToPricing = () => {
    close();
    openPricing(undefined, { showHome: true, showBack: true, fromJpInfo: true });
  };
  // The panel takes 80% of the window, so 640 of a height of 800, and follows a rotation. Only the
  // benefits scroll; the close button, the main button and the refusal stay outside the scroll
  // view and in reach.
  return (
    <SheetWindow panelStyle={[styles.panel, { height: 0.8 * height }]} closesBeside={false} onClose={close}>
      <CloseButton style={styles.close} onPress={close} />
      <ScrollView contentContainerStyle={styles.content}>
        <ServedPicture address={data.small_icon_url} size={50} />
        <AppTextView accessibilityRole="header" style={styles.title}>
          {data.title}
        </AppTextView>
        <Benefits benefits={data.free_trial_benefits} isIncluded />
        <Benefits benefits={data.paid_plan_benefits} isIncluded={false} />
      </ScrollView>
      <AppButton
        title={data.cta?.text ?? ''}
        width="100%"
        height={44}
        marginTop={8}
        marginRight={0}
        side="stretch"
        onPress={redirectToPricing}
      />
      <Touchable style={styles.decline} onPress={close}>
        <AppTextView style={styles.declineText}>No, I’m not interested</AppTextView>
      </Touchable>
    </SheetWindow>
  );
});

/**
 * The content style centres its children, so the benefits stretch themselves to the full width.
 * Otherwise their rows would not start at a common left edge.
 */
const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 20, borderTopRightRadius: 20, paddingHorizontal: 20, paddingBottom: 8 },
  close: { alignSelf: 'flex-end', marginRight: -10 },
  content: { alignItems: 'center', paddingBottom: 16 },
  title: { marginTop: 8, fontSize: 18, fontWeight: 'bold', textAlign: 'center', color: Colors.text_dark },
  benefits: { alignSelf: 'stretch', gap: 8, marginTop: 20 },
  benefitsTitle: { fontSize: 15, fontWeight: 'bold', color: Colors.text_dark },
  point: { flexDirection: 'row', alignItems: 'center' },
  pointText: { flex: 1, marginLeft: 10, fontSize: 14, lineHeight: 20, color: Colors.text_dark },
  decline: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  declineText: { color: Colors.primary },
});
