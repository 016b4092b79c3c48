/*
 * Shows why an account is restricted and offers a document upload, if the reason asks for it, and
 * a logout. The content comes in through modalContent, and the parent replaces it after
 * refetchStatus. The upload address is requested on mount and kept in state, so that a tap can
 * open it at once; a tap without an address requests it again. Apart from that address, the sheet
 * only remembers whether the app state has changed before.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { callAPIs } from '@/api/callAPIs';
import { getDocumentUploadBannerDetails } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { ModalContent } from '@/core/session/ModalContent';
import { StorageKeys } from '@/core/session/StorageKeys';
import { showToast } from '@/core/showToast';
import { openCustomTab } from '@/core/utility/outsideApps';
import { ScrollView } from '@/platform/ScrollView';
import { ServedIcon } from '@/ui/icons/ServedIcon';
import { useProductText } from '@/ui/language/LanguageAndContentContext';
import { htmlParser } from '@/ui/richText/htmlParser';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { Touchable } from '@/ui/widgets/Touchable';

/** Loads the address of the page for uploading documents. Undefined if there is none. */
async function findUploadPage(): Promise<string | undefined> {
  const { status, data } = await callAPIs(getDocumentUploadBannerDetails());
  // A successful answer may still lack an address, so the caller has to handle undefined here too.
  if (status === STATUS.SUCCESS) return data?.redirect_url;
  showToast(AppConstants.SOMETHING_WENT_WRONG);
  return undefined;
}

/**
 * Draws nothing if the text is missing or empty, or if the parser yields no pieces. This lets the
 * panel below include help text and note without checking each one.
 */
function MarkedUp({ text }: { text?: string }): ReactNode {
  const pieces = text && htmlParser(text, AnalyticsEvents.USER_CLICK_HYPERLINK_ON_RESTRICTED_POPUP, styles.markedUp);
  return pieces && pieces.length > 0 && <AppTextView style={styles.markedUp}>{pieces}</AppTextView>;
}

/**
 * The whole tile is one touch target. The part that looks like an upload button is a plain view
 * inside it, so a tap there triggers the same onPress.
 */
function UploadTile({ onPress }: { onPress: () => void }) {
  const productText = useProductText();
  return (
    <Touchable style={styles.tile} onPress={onPress}>
      <ServedIcon name="documents" size={40} />
      <AppTextView style={styles.tileText}>{productText('Click here to upload your documents')}</AppTextView>
      <View style={styles.upload}>
        <ServedIcon name="upload" size={16} />
        <AppTextView style={styles.uploadText}>{productText('Upload')}</AppTextView>
      </View>
    </Touchable>
  );
}

interface RestrictedAccessProps {
  modalContent: ModalContent;
  closeModal: () => void;
  /**
   * A dependency of the listener effect: a new function on each render would make the component
   * subscribe anew each time.
   */
  refetchStatus: () => void;
}

/**
 * Sheet with the reason why the marketplace restricts the account. It covers every screen, and the employer can only
 * log out or remove the reason. The status is therefore reloaded whenever the app comes back to the front.
 */
export default function RestrictedAccess({ modalContent, closeModal, refetchStatus }: RestrictedAccessProps) {
  const productText = useProductText();
  // Stays undefined after a failed load, which is what makes a tap try again.
  const [uploadPage, setUploadPage] = useState<string>();
  // A ref, because changing it must not cause a render and its value must outlast a new
  // subscription.
  const isFirstChange = useRef(true);

  // The empty dependency list limits this to once per mount; new content in an open sheet doesn't
  // repeat it.
  useEffect(() => {
    AppAnalytics.logEvent(AnalyticsEvents.USER_RESTRICTED_POPUP_SHOWN);
    void findUploadPage().then(setUploadPage);
  }, []);

  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => {
      // The first change reported after mounting is skipped, even if it is active. For active,
      // background, active the status is reloaded once, at the third change; for background,
      // active it is reloaded at the second. The flag is cleared after the test, since clearing it
      // before would let the first change through.
      if (state === 'active' && !isFirstChange.current) refetchStatus();
      isFirstChange.current = false;
    });
    // Without the removal, an old listener would go on calling an outdated refetchStatus.
    return () => listener.remove();
  }, [refetchStatus]);

  const openWebDocUpload = async () => {
    AppAnalytics.logEvent(AnalyticsEvents.OPEN_DOC_UPLOAD_FROM_RESTRICTED);
    // Prefers the address loaded on mount, which saves a request. One found here is used directly
    // and isn't put into state.
    const page = uploadPage ?? (await findUploadPage());
    if (page) openCustomTab(page);
    else showToast(AppConstants.SOMETHING_WENT_WRONG);
  };

  // The sheet is closed and the event logged before the stored data is cleared, so the event is
  // logged while that data is still there.
  const logOut = () => {
    closeModal();
    AppAnalytics.logEvent(AnalyticsEvents.USER_LOGGEDOUT_FROM_RESTRICTED);
    StorageKeys.clearAllData();
  };

  // Title and description fall back to an empty string because productText is called on them
  // unconditionally. The other texts are drawn only if present. Reading them from the prop at each
  // render leaves nothing of an earlier reason behind when the content is replaced.
  const { title = '', salutation, description = '', reason_text, help_text, note, component } = modalContent;
  // Any other component value, or none, leaves the upload tile out.
  const hasUpload = component === 'document_upload';
  // The panel needs at least one of help text, upload tile and note, as it would otherwise be an
  // empty coloured box. The logout button is outside the scroll area, so a long reason can't push
  // it out of reach.
  return (
    <BottomSheet mountingEvent={AnalyticsEvents.USER_RESTRICTED_POPUP_SHOWN} style={styles.sheet}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <AppTextView accessibilityRole="header" style={styles.title}>
          {productText(title)}
        </AppTextView>
        {salutation && <AppTextView style={styles.text}>{salutation}</AppTextView>}
        <AppTextView style={styles.text}>{productText(description)}</AppTextView>
        {reason_text && (
          <View style={styles.reason}>
            <ServedIcon name="bulb" size={16} />
            <AppTextView style={styles.reasonText}>{productText(reason_text)}</AppTextView>
          </View>
        )}
        {(help_text || hasUpload || note) && (
          <View style={styles.panel}>
            <MarkedUp text={help_text} />
            {hasUpload && <UploadTile onPress={() => void openWebDocUpload()} />}
            <MarkedUp text={note} />
          </View>
        )}
      </ScrollView>
      <ButtonV2 type="primary" title={productText('Close and log out')} onPress={logOut} />
    </BottomSheet>
  );
}

/**
 * flexGrow 0 keeps the scroll area as low as its content, so a short reason gives a small sheet.
 */
const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: 16 },
  scroll: { alignSelf: 'stretch', flexGrow: 0 },
  content: { gap: 12, paddingHorizontal: 20 },
  title: { fontSize: 22, fontWeight: '700', textAlign: 'center', color: Colors.primaryNew },
  text: { fontSize: 14, lineHeight: 20, color: Colors.greyText },
  reason: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    borderRadius: 4,
    backgroundColor: '#ffe6e6',
  },
  reasonText: { fontSize: 13, color: '#e8534f' },
  panel: { gap: 14, padding: 14, borderRadius: 8, backgroundColor: Colors.primaryNew_06 },
  markedUp: { fontSize: 13, lineHeight: 19, color: Colors.greyText },
  tile: {
    alignItems: 'center',
    gap: 8,
    padding: 14,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.primaryNew,
    borderRadius: 8,
    backgroundColor: Colors.white,
  },
  tileText: { fontSize: 14, textAlign: 'center', color: Colors.greyText },
  upload: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: Colors.primaryNew,
  },
  uploadText: { fontSize: 14, fontWeight: '500', color: Colors.white },
});
