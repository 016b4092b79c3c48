/*
 * Shows a dialog that asks for an update, filled with the texts, picture and address from its
 * data. One condition, `canClose`, governs both ways out: it decides whether the second button is
 * drawn and whether accepting also closes the dialog. The dialog doesn't hide itself but calls
 * `onCrossClick`, so its parent has to remove it.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { UpdateDialogData } from '@/api/endpoints/account';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { openUrl } from '@/core/utility/outsideApps';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ModalWindow } from '@/ui/widgets/ModalWindow';
import { Touchable } from '@/ui/widgets/Touchable';

interface CommonDialogProps {
  data: UpdateDialogData;
  onCrossClick: () => void;
}

/** Dialog to update the app, with texts from the marketplace. It can be closed only if the marketplace allows that. */
export function CommonDialog({ data, onCrossClick }: CommonDialogProps) {
  // Logged once per appearance, not at each redraw.
  useOnMount(() => AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_UPDATE_DIALOG));
  const { title, msg, image_url, positive_button, negative_button } = data;
  // Either part may be missing in the data; the address is then undefined and accepting opens
  // nothing.
  const address = positive_button?.action_type?.url;
  // Only an explicit true lets the employer postpone. If the button or its flag is missing, the
  // update is mandatory.
  const canClose = negative_button?.shouldShow === true;
  // Opens the address first, then closes if that is allowed. A mandatory dialog stays, so it is
  // still there when the employer comes back without having updated.
  const accept = () => {
    if (address) openUrl(address);
    if (canClose) onCrossClick();
  };
  return (
    <ModalWindow animationType="fade">
      <View style={styles.box}>
        <AppTextView accessibilityRole="header" style={styles.title}>
          {title}
        </AppTextView>
        <AppTextView style={styles.message}>{msg}</AppTextView>
        {image_url && <Image source={{ uri: image_url }} style={styles.picture} />}
        <View style={styles.buttons}>
          {canClose && (
            <Touchable style={styles.button} onPress={onCrossClick}>
              <AppTextView>{negative_button.title}</AppTextView>
            </Touchable>
          )}
          <Touchable style={styles.button} onPress={accept}>
            <AppTextView style={styles.accept}>{positive_button?.title}</AppTextView>
          </Touchable>
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  box: { width: 300, maxWidth: '100%', paddingVertical: 10, borderRadius: 5, backgroundColor: Colors.white },
  title: { marginTop: 10, marginHorizontal: 20, fontSize: 18, fontWeight: '700' },
  message: { marginVertical: 10, marginHorizontal: 20 },
  picture: { width: '100%', height: 120 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginHorizontal: 10 },
  button: { padding: 10 },
  accept: { fontWeight: '600', color: Colors.primary },
});
