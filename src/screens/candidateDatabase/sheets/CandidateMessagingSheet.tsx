/*
 * Previews a message and offers the ways to send it. The store's `smsCandidateList` controls the
 * sheet: an empty list hides it, one candidate allows SMS or WhatsApp, and several allow only the
 * bulk message. The buttons call the store, which also supplies the text and the sending state.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/platform/ScrollView';
import { canOpenWhatsapp } from '@/stores/candidates/contacting';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { useDatabase } from '../DatabaseContext';

/** Shows a message before it is sent. The marketplace sends it as an SMS if there are several candidates. */
export const CandidateMessagingSheet = observer(function CandidateMessagingSheet() {
  const store = useDatabase();
  const [hasWhatsapp, setHasWhatsapp] = useState(false);
  // Runs once per mount. Until the check has finished, the WhatsApp button is absent. `void` makes
  // the effect return undefined, because React would take a returned promise for a cleanup
  // function.
  useEffect(() => void canOpenWhatsapp().then(setHasWhatsapp), []);

  const [first, ...others] = store.smsCandidateList;
  // Stands after the hooks, so that they also run while the list is empty.
  if (!first) return null;
  const isBulk = others.length > 0;
  // Shared by the three buttons. `as const` keeps "secondary" as a literal type, which a plain
  // object would widen to string.
  const button = { type: 'secondary', height: 44, style: styles.button, textStyle: styles.title } as const;
  // The grey box is left out while the message is empty. With one candidate, the SMS button passes
  // that candidate to `onSMS`. With several, `sendBulkMessages` gets no argument.
  return (
    <BottomSheet style={styles.sheet} outsideClickCallback={store.onCancel}>
      <SheetHeader title="Send Message" />
      <AppTextView>Following message will be sent to selected candidates</AppTextView>
      {store.SMSContentString !== '' && (
        <ScrollView style={styles.message} contentContainerStyle={styles.text}>
          <AppTextView>{store.SMSContentString}</AppTextView>
        </ScrollView>
      )}
      <View style={styles.buttons}>
        <ButtonV2 {...button} title="Cancel" onPress={store.onCancel} />
        <ButtonV2
          {...button}
          title="SMS"
          icon={require('@/Assets/Images/sms-icon.png')}
          showLoader={store.isSending}
          onPress={() => (isBulk ? void store.sendBulkMessages() : store.onSMS(first))}
        />
        {!isBulk && hasWhatsapp && (
          <ButtonV2
            {...button}
            title="WhatsApp"
            icon={require('@/Assets/Images/whatsapp-icon.png')}
            onPress={() => store.onWhatsapp(first)}
          />
        )}
      </View>
    </BottomSheet>
  );
});

/**
 * Without growth, the message box is only as tall as its text, up to the space left by the limit
 * of 90 %.
 */
const styles = StyleSheet.create({
  sheet: { gap: 12, maxHeight: '90%', paddingHorizontal: 20 },
  message: { flexGrow: 0, borderRadius: 8, backgroundColor: '#F4F5F9' },
  text: { padding: 12 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
  // Narrow enough for three buttons in a row at 320 px with text enlarged to 130 %.
  button: { width: 'auto', minWidth: '26%', paddingHorizontal: 6 },
  title: { fontSize: 12 },
});
