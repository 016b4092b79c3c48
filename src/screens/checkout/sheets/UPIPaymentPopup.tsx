/*
 * Offers two ways to pay by UPI: a tap on an installed app, which goes to the caller at once, or a
 * typed UPI id, which is verified first. UpiIdEntry holds the id and everything known about it,
 * from whether it is usable to the notices about outages, and the component renders that state. An
 * id reaches the caller only after verify has returned one. The entry lives as long as the sheet
 * is mounted, so hiding the sheet during a payment keeps the id.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, TextInput, View } from 'react-native';
import type { PaymentsConfig } from '@/api/endpoints/payments';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { InstalledUpiApp } from '@/platform/interfaces';
import { useIsKeyboardOpen } from '@/platform/keyboard';
import { UpiIdEntry } from '@/stores/checkout/UpiIdEntry';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { ErrorText } from '@/ui/widgets/ErrorText';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SheetWindow } from '@/ui/widgets/SheetWindow';
import { Touchable } from '@/ui/widgets/Touchable';
import { appIcon } from '../methods/RenderItems';

interface UPIPaymentPopupProps {
  /** False while the id is being paid with. It stays in the field, in case the employer declines to pay twice. */
  visible?: boolean;
  /**
   * The apps found on the device. An empty list shows a short text in their place, and paying by
   * id still works.
   */
  data: InstalledUpiApp[];
  orderId: string | null;
  /** A saved UPI id, with which the field is filled at first. */
  vpa: string;
  /**
   * Outage data by handle, the part of an id after the @. Some handles are blocked and others only
   * come with a warning.
   */
  handles: Pick<PaymentsConfig, 'disabled_upi_handles' | 'warn_disabled_upi_handles'>;
  /**
   * Called right on the tap, without any check in this sheet.
   */
  handleItemClickV2: (app: InstalledUpiApp) => void;
  /**
   * Gets the id that verify returned, not the raw text of the field.
   */
  handleVpaPay: (id: string) => void;
  onRequestClose: () => void;
}

/**
 * packageName is the key because it identifies an installed app, while names may repeat. The name
 * labels the whole row for screen readers, so the icon needs no label.
 */
const Apps = ({ data, onPick }: { data: InstalledUpiApp[]; onPick: (app: InstalledUpiApp) => void }) =>
  data.length ? (
    <>
      <AppTextView style={styles.heading}>Choose a UPI App</AppTextView>
      {data.map((app) => (
        <Touchable key={app.packageName} label={app.name} style={styles.app} onPress={() => onPick(app)}>
          <Image source={{ uri: appIcon(app) }} style={styles.icon} />
          <AppTextView style={styles.appName}>{app.name}</AppTextView>
        </Touchable>
      ))}
    </>
  ) : (
    <AppTextView style={styles.noApps}>No UPI apps found</AppTextView>
  );

/** Bottom sheet to pay with an installed UPI app or with a UPI id. */
export const UPIPaymentPopup = observer(function UPIPaymentPopup({
  visible,
  data,
  orderId: order_id,
  vpa,
  handles,
  handleItemClickV2,
  handleVpaPay,
  onRequestClose,
}: UPIPaymentPopupProps) {
  // The initializer runs on the first render only, so there is one entry per mounted sheet. A vpa
  // or handles prop that changes later doesn't reach it, which also means that a new prop can't
  // overwrite what the employer has typed.
  const [entry] = useState(() => new UpiIdEntry(vpa, handles));
  // The apps and the "OR" are hidden while the keyboard is open, which leaves the space above it
  // to the field, the button and the notices.
  const isTyping = useIsKeyboardOpen();
  useOnMount(() => AppAnalytics.logEvent(AnalyticsEvents.PAY_WITH_UPI_BOTTOM_SHEET_SHOWN, { order_id }));
  // The effect does nothing but return its cleanup, so the entry is closed when the sheet unmounts
  // and not when it is merely hidden.
  useEffect(() => () => entry.close(), [entry]);

  const pickApp = (app: InstalledUpiApp) => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICKED_ON_UPI_APP_IN_UPI_BOTTOM_SHEET, { order_id, upi_app: app.name });
    handleItemClickV2(app);
  };
  const pay = async () => {
    // Submitting from the keyboard calls pay directly and bypasses the disabled button, so the
    // same conditions are checked again. isVerifying keeps a second submit from starting another
    // verification, and with it another payment.
    if (!entry.isUsable || entry.isVerifying) return;
    // Logged before the verification, so the event counts attempts, including those whose id turns
    // out to be wrong.
    AppAnalytics.logEvent(AnalyticsEvents.CLICKED_ON_PAY_WITH_VPA, { order_id });
    // The field isn't editable while this runs, so the id being verified stays the one on screen.
    const id = await entry.verify();
    // Without an id nothing is paid and the sheet stays open, where the entry's state decides
    // which notice appears under the field.
    if (id) handleVpaPay(id);
  };
  // Serves both the header's button and the window's onClose, so either way of closing is logged.
  const close = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICKED_ON_CLOSE_CTA_IN_UPI_BOTTOM_SHEET, { order_id });
    onRequestClose();
  };

  return (
    <SheetWindow visible={visible} panelStyle={styles.panel} closesBeside={false} onClose={close}>
      <SheetHeader title="UPI" onClose={close} />
      <PageScroll contentContainerStyle={styles.content}>
        {!isTyping && (
          <View style={styles.apps}>
            <Apps data={data} onPick={pickApp} />
          </View>
        )}
        {!isTyping && <AppTextView style={styles.or}>OR</AppTextView>}
        <AppTextView style={styles.heading}>Enter UPI ID</AppTextView>
        <View style={styles.entry}>
          <TextInput
            accessibilityLabel="Enter UPI ID"
            placeholder="example@upi"
            placeholderTextColor={Colors.text}
            value={entry.id}
            editable={!entry.isVerifying}
            autoCapitalize="none"
            autoCorrect={false}
            keyboardType="email-address"
            returnKeyType="go"
            style={styles.input}
            onChangeText={(text) => entry.type(text)}
            onSubmitEditing={() => void pay()}
          />
          <ButtonV2
            type="primary"
            title="PAY"
            width={96}
            height={48}
            disabled={!entry.isUsable || entry.isVerifying}
            showLoader={entry.isVerifying}
            onPress={() => void pay()}
          />
        </View>
        {entry.isInvalid && <ErrorText errorText="Please enter correct UPI ID" />}
        {entry.isBlocked && (
          <ErrorText errorText="We are currently experiencing issues with this bank. Please try another UPI ID." />
        )}
        {entry.warnedHandles.length > 0 && (
          <View style={styles.warning}>
            <AppTextView style={styles.text}>We are experiencing issues with following banks:</AppTextView>
            {entry.warnedHandles.map((handle) => (
              <AppTextView key={handle} style={styles.handle}>
                @{handle}
              </AppTextView>
            ))}
            <AppTextView style={styles.text}>Please use a different handle or other payment methods.</AppTextView>
          </View>
        )}
        <AppTextView style={styles.note}>A collect request notification will be sent to this UPI ID</AppTextView>
      </PageScroll>
    </SheetWindow>
  );
});

/**
 * The content grows to the height of the panel and the apps take what is left over, which pushes
 * the id field towards the bottom. minWidth 0 lets the field shrink beside the PAY button with its
 * fixed width of 96. The automatic margins of noApps centre its text in the free space.
 */
const styles = StyleSheet.create({
  panel: { height: '80%', paddingTop: 8, paddingHorizontal: 16, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  content: { flexGrow: 1, paddingVertical: 12 },
  apps: { flexGrow: 1 },
  heading: { marginBottom: 8, fontSize: 16, fontWeight: 'bold', color: Colors.text_dark },
  app: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 8 },
  icon: { width: 50, height: 50 },
  appName: { flex: 1, fontSize: 16, color: Colors.text_dark },
  noApps: { marginVertical: 'auto', paddingVertical: 24, fontSize: 15, textAlign: 'center' },
  or: { marginVertical: 16, fontSize: 15, textAlign: 'center' },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  input: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 5,
    fontFamily: appFont,
    fontSize: 16,
    color: Colors.text_dark,
  },
  warning: { gap: 4, marginTop: 12, padding: 12, borderRadius: 5, backgroundColor: Colors.dimYellow },
  text: { fontSize: 14, color: Colors.text_dark },
  handle: { fontSize: 14, fontWeight: 'bold', color: Colors.text_dark },
  note: { marginTop: 12, fontSize: 13 },
});
