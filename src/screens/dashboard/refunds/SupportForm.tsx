/*
 * Shows the refund form in a bottom sheet and follows the state of one RefundForm, which holds the
 * answers, the sending state and the ticket. As an observer, the sheet redraws when these change.
 * While the form has fields, they are listed above a submit button; without fields, contact
 * details take their place. Once there is a ticket, thanks replace the heading, and closing the
 * sheet also removes the refund card.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RefundFormField } from '@/api/endpoints/refunds';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { AppStrings } from '@/core/strings/AppStrings';
import { RefundForm } from '@/stores/plans/RefundForm';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { ContactUs } from '@/ui/widgets/ContactUs';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Touchable } from '@/ui/widgets/Touchable';
import { FormField } from './FormField';

const events = FeatureAnalyticsEvents.refund_flow_v2;

interface SupportFormProps {
  formHeader: string;
  /**
   * Read only when the sheet is first drawn; a later change of this prop has no effect on the open
   * form.
   */
  fields: RefundFormField[];
  closeBottomSheet: () => void;
  /** Called when the sheet closes after a ticket was created. */
  removeRefundCTA: () => void;
}

/** Bottom sheet with the refund form. After sending, it shows the new ticket. */
export const SupportForm = observer(function SupportForm(props: SupportFormProps) {
  const { formHeader, fields, closeBottomSheet, removeRefundCTA } = props;
  // The initializer runs once per mounted sheet, so the answers survive every redraw. Creating the
  // form directly in the body would discard them each time.
  const [form] = useState(() => new RefundForm(fields));
  // Null means that there is no ticket yet. An empty id still counts as a ticket: the thanks are
  // shown, only the line with the number is left out.
  const hasTicket = form.ticketId !== null;

  // Shared by the "Okay" button and `close`. The refund card is removed only if a ticket exists,
  // so closing an unsent form leaves the offer in place.
  const end = () => {
    closeBottomSheet();
    if (hasTicket) removeRefundCTA();
  };
  // Used by the cross and by taps outside the sheet. "Okay" goes straight to `end` and so logs no
  // closing event.
  const close = () => {
    // Stays open while sending: employers who don't see the ticket would request another one.
    if (form.isSending) return;
    // The event depends on what the employer was looking at: the confirmation of a ticket or the
    // form.
    AppAnalytics.logEvent(
      hasTicket ? events.closed_refund_ticket_raised_confirmation_sheet : events.closed_refund_form_sheet,
    );
    end();
  };

  // `form.fields` and the ticket are checked separately. Without fields the contact details appear
  // in any case, but "Okay" needs a ticket as well. The submit button stands outside the scrolling
  // part, so it stays in view below a long form.
  return (
    <BottomSheet mountingEvent={events.refund_ticket_form_shown} outsideClickCallback={close}>
      <PageScroll style={styles.sheet}>
        <Touchable label={AppStrings.close} style={styles.close} onPress={close}>
          <AppTextView style={styles.mark}>✕</AppTextView>
        </Touchable>
        {hasTicket ? (
          <>
            <AppTextView accessibilityLiveRegion="polite" style={styles.thanks}>
              Thank you for reaching out to us.
            </AppTextView>
            {form.ticketId !== '' && (
              <AppTextView style={styles.thanks}>
                Ticket ID: <AppTextView style={styles.ticket}>{form.ticketId}</AppTextView>
              </AppTextView>
            )}
          </>
        ) : (
          <AppTextView accessibilityRole="header" style={styles.heading}>
            {formHeader}
          </AppTextView>
        )}
        {form.fields?.map((field) => (
          <FormField key={field.key} form={form} field={field} />
        ))}
        {!form.fields && (
          <>
            <ContactUs source="support-form" />
            {hasTicket && <ButtonV2 type="primary" title="Okay" width="100%" style={styles.button} onPress={end} />}
          </>
        )}
      </PageScroll>
      {form.fields && (
        <View style={styles.submit}>
          <ButtonV2
            type="primary"
            title="Submit"
            width="100%"
            disabled={!form.isComplete}
            showLoader={form.isSending}
            onPress={() => void form.submit()}
          />
        </View>
      )}
    </BottomSheet>
  );
});

const styles = StyleSheet.create({
  sheet: { flexGrow: 0, paddingHorizontal: 16 },
  close: { alignSelf: 'flex-end', alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  mark: { fontSize: 18 },
  heading: { marginBottom: 12, fontSize: 20, fontWeight: 'bold', color: Colors.greyText },
  thanks: { marginBottom: 8, fontSize: 16, textAlign: 'center', color: Colors.greyText },
  ticket: { fontWeight: 'bold', color: Colors.deepGreen },
  button: { marginTop: 12 },
  submit: { paddingTop: 12, paddingHorizontal: 16 },
});
