import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoginModel } from '@/core/session/LoginModel';
import { CallbackRequest } from '@/stores/plans/CallbackRequest';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { Card } from '@/ui/widgets/Card';
import { useOnEachVisit } from '../useOnEachVisit';
import { CallUsCard } from './CallUsCard';
import { InputField } from './InputField';
import { Spinner } from './Spinner';

interface ContactSectionProps {
  supportNumber?: string;
  /**
   * Called when the thank-you note has replaced the form, with its distance (px) from the top of the page. It is much
   * shorter than the form, so it may lie above the screen.
   */
  onThanks?: (top: number) => void;
}

function Thanks({ onShow }: { onShow: ContactSectionProps['onThanks'] }) {
  const isLaidOut = useRef(false);
  return (
    <View
      accessibilityLiveRegion="polite"
      style={styles.thanks}
      onLayout={({ nativeEvent }) => {
        // Later changes of the layout must not scroll the page away from what the employer is reading.
        if (!isLaidOut.current) onShow?.(nativeEvent.layout.y);
        isLaidOut.current = true;
      }}
    >
      <AppTextView style={styles.thanksTitle}>Our representatives will call you shortly</AppTextView>
      <AppTextView style={styles.thanksText}>
        Thank you for showing interest in Zentrovia. Our representatives will call you back shortly
      </AppTextView>
    </View>
  );
}

/** Callback form for employers who want a custom plan. */
export const ContactSection = observer(function ContactSection({ supportNumber, onThanks }: ContactSectionProps) {
  const [request, setRequest] = useState(() => new CallbackRequest());
  // The thank-you note for a sent request ends with the visit. The next visit shows the form again.
  useOnEachVisit(() => () => {
    if (request.requested) setRequest(new CallbackRequest());
  });
  if (request.requested) return <Thanks onShow={onThanks} />;
  return (
    <View style={styles.section}>
      <AppTextView accessibilityRole="header" style={styles.title}>
        Need a custom plan?
      </AppTextView>
      <AppTextView style={styles.subtitle}>Contact us to learn more about the services provided</AppTextView>
      <Card style={styles.card}>
        <View style={styles.fields}>
          <InputField
            type="number"
            label="Phone Number"
            prefix="+91"
            value={request.phone}
            setValue={(phone) => request.setPhone(phone)}
            placeholder="9876543210"
            editable={!request.showLoader}
          />
          <InputField
            label="Company Name"
            value={request.company}
            setValue={(company) => request.setCompany(company)}
            placeholder="Blue River Foods"
            validator={/\S/}
            validationText="Company name cannot be empty"
            editable={!request.showLoader}
          />
          <Spinner
            label="Number of Openings"
            value={request.openings}
            disabled={request.showLoader}
            positiveClick={() => request.changeOpenings(1)}
            negativeClick={() => request.changeOpenings(-1)}
          />
        </View>
        <ButtonV2
          type="primary"
          title="Request a callback"
          width="100%"
          height={38}
          disabled={!request.isComplete}
          showLoader={request.showLoader}
          style={styles.button}
          textStyle={styles.buttonText}
          onPress={() => void request.send()}
        />
      </Card>
      {/* Employers with an odd id find the number above the plans instead. */}
      {LoginModel.data.userId % 2 === 0 && (
        <>
          <AppTextView style={styles.or}>Or</AppTextView>
          <CallUsCard supportNumber={supportNumber} />
        </>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  section: { marginVertical: 16 },
  title: { marginHorizontal: '5%', fontSize: 20, fontWeight: '500', color: Colors.greyNew },
  subtitle: { marginTop: 4, marginHorizontal: '5%', marginBottom: 12, fontSize: 12 },
  card: { padding: 0 },
  fields: { gap: 6, padding: 20 },
  // The button is the lower edge of the card.
  button: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  buttonText: { fontSize: 14 },
  or: { fontSize: 16, textAlign: 'center' },
  thanks: {
    alignSelf: 'center',
    width: '90%',
    marginVertical: 16,
    padding: 16,
    borderWidth: 1,
    borderColor: Colors.chipGreen,
    borderRadius: 5,
    backgroundColor: Colors.white,
  },
  thanksTitle: { marginBottom: 6, fontSize: 16, fontWeight: '500', color: Colors.greyNew },
  thanksText: { fontSize: 12 },
});
