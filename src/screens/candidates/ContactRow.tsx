/*
 * Draws a strip of three contact buttons for one candidate, or a single recharge button when the
 * store asks for that. The row derives one shared set of values from the candidate and the store,
 * spreads it into the three buttons, and leaves all tap handling to the taps object, which gets
 * the candidate's id. The third button depends on the resume: with one it opens further actions,
 * without one it starts an SMS.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { AppStrings } from '@/core/strings/AppStrings';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import type { CandidateCardProps } from './types';

/** The buttons to contact a candidate, or one that opens the plans if phone numbers are shown only after a payment. */
export const ContactRow = observer(function ContactRow({ item, taps }: CandidateCardProps) {
  // Both flags belong to the list's store and not to the candidate, so the recharge button
  // replaces the contact buttons even for a candidate who is already unlocked.
  const { isVerified, showRechargeToViewPhoneCTA } = taps.store;
  if (showRechargeToViewPhoneCTA) return <Recharge onPress={taps.rechargeForNumbers} />;

  const { id, full_name = '', mobile_no, is_unlocked, has_resume } = item;
  // The number stays out of the row until the candidate is unlocked. While it is undefined, the
  // call button shows its title instead.
  const shownNumber = is_unlocked ? mobile_no : undefined;
  // The buttons are off only if the number is missing and the store isn't verified; either one is
  // enough to enable them. Without a shown number the three share the width equally, and with one
  // they start from the width of their content.
  const shared = { name: full_name, isEnabled: Boolean(mobile_no) || isVerified, isThird: !shownNumber };
  return (
    <View style={[styles.row, !shared.isEnabled && styles.disabledRow]}>
      <Contact
        {...shared}
        icon="phone"
        title={AppStrings.call}
        number={shownNumber}
        onPress={() => taps.onTapCall(id)}
      />
      <Contact
        {...shared}
        icon="whatsapp"
        iconColor="#25D366"
        title={AppStrings.whatsapp}
        onPress={() => taps.onTapWhatsap(id)}
      />
      {has_resume ? (
        <Contact {...shared} icon="dots-horizontal" title={AppStrings.show_more} onPress={() => taps.onTapMore(id)} />
      ) : (
        <Contact {...shared} icon="message-text" title={AppStrings.sms} onPress={() => taps.onTapSMS(id)} />
      )}
    </View>
  );
});

interface ContactProps {
  /** The candidate's name. */
  name: string;
  isEnabled: boolean;
  /** Whether all three buttons have the same width. */
  isThird: boolean;
  icon: ComponentProps<typeof MaterialCommunityIcons>['name'];
  /**
   * Used only while the button is enabled; a disabled icon is grey whatever is passed here.
   */
  iconColor?: string;
  title: string;
  /** Phone number, shown in place of the title. */
  number?: string;
  onPress: () => void;
}

/**
 * The accessibility label joins title, number and name and skips empty parts, so "Call, Asha" has
 * no stray comma when the number is hidden.
 */
function Contact({ name, isEnabled, isThird, icon, iconColor = Colors.primary, title, number, onPress }: ContactProps) {
  // Applies to titles only. A shown number has its own style, and needs no grey variant because a
  // row with a number is enabled.
  const titleSize = { fontSize: AppStrings.getLanguage() === 'en' ? 10 : 12 };
  return (
    <Touchable
      label={[title, number, name].filter(Boolean).join(', ')}
      disabled={!isEnabled}
      style={[styles.contact, isThird && styles.third]}
      onPress={onPress}
    >
      <MaterialCommunityIcons name={icon} size={16} color={isEnabled ? iconColor : Colors.text_light_grey} />
      <AppTextView style={number ? styles.number : [titleSize, !isEnabled && styles.disabled]}>
        {number ?? title}
      </AppTextView>
    </Touchable>
  );
}

/**
 * A component of its own so that the event is logged when this button appears, and not for rows
 * that show the contact buttons.
 */
function Recharge({ onPress }: { onPress: () => void }) {
  useOnMount(() => AppAnalytics.logEvent(AnalyticsEvents.RECHARGE_TO_VIEW_PHONE_NUMBER_ON_VC_CTA_SHOWN));
  return (
    <View style={styles.row}>
      <Touchable style={styles.contact} onPress={onPress}>
        <MaterialCommunityIcons name="phone" size={16} color={Colors.primary} />
        <AppTextView style={styles.recharge}>Recharge to view phone number</AppTextView>
      </Touchable>
    </View>
  );
}

/**
 * Serves as both the top border and the row's background, so the line above the buttons matches
 * those between them. The disabled row has to override both.
 */
const LINE = '#D9D9D9';

const styles = StyleSheet.create({
  // The lines between the buttons are gaps that show this background.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 1, borderTopWidth: 1, borderColor: LINE, backgroundColor: LINE },
  disabledRow: { borderColor: Colors.light_grey_bg, backgroundColor: Colors.light_grey_bg },
  // A phone number must not wrap. Buttons that don't fit beside it move to the next line.
  contact: {
    flexGrow: 1,
    flexDirection: 'row',
    // On a narrow screen, the title moves below the icon.
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    columnGap: 6,
    height: 44,
    paddingHorizontal: 4,
    backgroundColor: Colors.white,
  },
  third: { flexBasis: 0 },
  number: { fontSize: 14, fontWeight: '600', color: Colors.primary },
  disabled: { color: Colors.text_light_grey },
  recharge: { fontSize: 13, color: Colors.primary },
});
