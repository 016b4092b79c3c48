/*
 * Offers a searchable list of languages in a bottom sheet and applies the chosen one when the
 * sheet closes. The parent decides whether it is shown, a `LanguageList` holds the downloaded
 * languages and the search text, and the context holds the selection, which the radio group
 * changes directly. Closing is the step that loads the content, stores the choice and logs it. The
 * component stays mounted while hidden, so the list and its search outlive a single opening.
 */
import { observer } from 'mobx-react-lite';
import { useContext, useEffect, useState } from 'react';
import { StyleSheet, TextInput, useWindowDimensions, View } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { storageKeys } from '@/core/session/keys';
import { AppStrings } from '@/core/strings/AppStrings';
import { storage } from '@/platform/storage';
import { LanguageList } from '@/stores/signIn/LanguageList';
import { Feather } from '@/ui/icons/vectorIcons';
import { LanguageAndContentContext } from '@/ui/language/LanguageAndContentContext';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { useColumnWidth } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { FieldFrame, withoutOutline } from '@/ui/widgets/FieldFrame';
import { Touchable } from '@/ui/widgets/Touchable';
import { LanguageSelectionRadioGroup } from './LanguageSelectionRadioGroup';

const events = FeatureAnalyticsEvents.signup_flow;

/**
 * Grey blocks in the rough shape of a picture and two bars, scaled to the column: a width of 360
 * gives a square of 216 and two bars of 324 by 50.
 */
function LoadingPlaceholder() {
  const width = useColumnWidth();
  const bar = { width: 0.9 * width, height: 50 };
  return (
    <View style={styles.placeholder}>
      {[{ width: 0.6 * width, height: 0.6 * width }, bar, bar].map((size, position) => (
        <View key={position} style={[styles.placeholderBlock, size]} />
      ))}
    </View>
  );
}

/**
 * The parent owns the visibility. The sheet only ever asks to be hidden, by passing `false`.
 */
interface LangaugeSelectionSheetProps {
  showLanguageSelection: boolean;
  setShowLanguageSelection: (isShown: boolean) => void;
}

/**
 * Sheet to choose one of the languages that the marketplace offers. It loads their list on mount, even if it isn't
 * shown yet.
 */
export const LangaugeSelectionSheet = observer(function LangaugeSelectionSheet({
  showLanguageSelection,
  setShowLanguageSelection,
}: LangaugeSelectionSheetProps) {
  const { selectedLanguage, setSelectedLanguage, getContent } = useContext(LanguageAndContentContext);
  const { height } = useWindowDimensions();
  // Kept in state so that rerenders use the same list; a new one would start the download again
  // through the effect below.
  const [list] = useState(() => new LanguageList());

  useEffect(() => {
    void list.load();
  }, [list]);

  // If the sheet is shown from the start, this runs right after the effect above, so `load` has to
  // tolerate a second call while the first is under way.
  useEffect(() => {
    if (!showLanguageSelection) return;
    // Belongs to one run of the effect. If the sheet is closed and opened again during a download,
    // the first run finds `false` here and can't close the sheet that the second run is waiting
    // for.
    let isCurrent = true;
    void list.load().then(() => {
      // Closes the sheet after a failed download, so that opening it again retries.
      if (isCurrent && !list.all) setShowLanguageSelection(false);
    });
    return () => {
      isCurrent = false;
    };
  }, [list, showLanguageSelection, setShowLanguageSelection]);

  // This check comes before the one for visibility, so the placeholder doesn't depend on
  // `showLanguageSelection`. Both returns have to stay below the last hook, because hooks must run
  // in the same order on each render.
  if (list.isLoading) return <LoadingPlaceholder />;
  // After a failed download there is no list to show, so nothing is drawn until the effect above
  // has told the parent to close.
  if (!showLanguageSelection || !list.all) return null;

  // Serves both the cross and the Select button, so the cross keeps a changed selection too
  // instead of cancelling it. The search is emptied because the list survives, and the next
  // opening would otherwise start filtered. Without a selected language, nothing is loaded, stored
  // or logged.
  const close = () => {
    setShowLanguageSelection(false);
    list.setSearch('');
    if (!selectedLanguage) return;
    void getContent(selectedLanguage);
    storage.keep(storageKeys.SELECTED_LANGUAGE, selectedLanguage);
    AppAnalytics.logEvent(events.language_selected, { selected_language: selectedLanguage });
  };

  // The sheet takes 85% of the window, 680 of 800 for example, and follows a change of its size.
  // When the search finds nothing, the Select button disappears with the list, which leaves the
  // cross to close the sheet.
  return (
    <BottomSheet
      mountingEvent={events.language_selection_sheet_shown}
      style={[styles.sheet, { height: 0.85 * height }]}
    >
      <View style={styles.header}>
        <AppTextView accessibilityRole="header" style={styles.title}>
          Select language
        </AppTextView>
        <Touchable label={AppStrings.close} style={styles.close} onPress={close}>
          <AppTextView style={styles.closeMark}>✕</AppTextView>
        </Touchable>
      </View>
      <FieldFrame style={styles.searchBar}>
        <Feather name="search" size={17} color={Colors.searchIcon} />
        <TextInput
          accessibilityLabel="Search language here"
          style={styles.search}
          value={list.search}
          onChangeText={(text) => list.setSearch(text)}
          placeholder="Search language here"
          placeholderTextColor={Colors.searchStringPlaceholder}
        />
      </FieldFrame>
      {list.found.length ? (
        <>
          <LanguageSelectionRadioGroup
            data={list.found}
            selectedLanguage={selectedLanguage}
            setSelectedLanguage={setSelectedLanguage}
          />
          <ButtonV2 type="primary" title="Select" width="100%" style={styles.select} onPress={close} />
        </>
      ) : (
        <AppTextView style={styles.nothing}>No matches found</AppTextView>
      )}
    </BottomSheet>
  );
});

/**
 * `withoutOutline` is spread first, so that the values after it win. `minWidth: 0` lets the search
 * input shrink below its natural width beside the icon.
 */
const styles = StyleSheet.create({
  placeholder: { alignItems: 'center', gap: 20, height: '100%', paddingTop: 28, backgroundColor: Colors.white },
  placeholderBlock: { borderRadius: 4, backgroundColor: Colors.light_grey_bg_2 },
  sheet: { paddingHorizontal: 25 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 20 },
  title: { fontSize: 25, fontWeight: '500', color: Colors.greyNew },
  close: { paddingLeft: 20, paddingVertical: 8 },
  closeMark: { fontSize: 16, color: Colors.greyNew },
  searchBar: { paddingLeft: 15, borderColor: '#CBD5E1', borderRadius: 4 },
  search: {
    ...withoutOutline,
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    marginLeft: 8,
    paddingLeft: 8,
    fontFamily: appFont,
    fontSize: 16,
    color: Colors.primaryNew,
  },
  select: { marginTop: 20 },
  nothing: { marginTop: 20, fontSize: 16, textAlign: 'center', color: Colors.searchStringPlaceholder },
});
