/*
 * Lets the user pick the app's language from a list of radio rows and then moves on to another
 * screen. The store holds the list and the selected row, while the language context holds the
 * language in use and loads its content. A tap selects the row, waits for the strings, updates the
 * context and stored flag, and resets navigation. The route parameter fromProfile decides the
 * analytics events, the back button and the destination.
 */
import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { fillDataPreHand } from '@/api/prefetch';
import { flag } from '@/core/describe';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { type ParamsOf, useRouteParams } from '@/core/navigation/useRouteParams';
import { storageKeys } from '@/core/session/keys';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { device } from '@/platform/device';
import { storage } from '@/platform/storage';
import { LanguageSelectionStore } from '@/stores/signIn/LanguageSelectionStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { LanguageAndContentContext } from '@/ui/language/LanguageAndContentContext';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Choice } from '@/ui/widgets/Choice';
import { PageScroll } from '@/ui/widgets/PageScroll';

const languageParams = { fromProfile: flag };

/**
 * Adds this route's parameters to the shared interface by declaration merging. The undefined in
 * the type allows opening the screen without parameters.
 */
declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    LanguageSelection: ParamsOf<typeof languageParams> | undefined;
  }
}

/** Screen to choose the app's language. It opens from the side menu, or before the first sign-in. */
const LanguageSelection = observer(function LanguageSelection() {
  const store = useStore(LanguageSelectionStore);
  const { selectedLanguage, setSelectedLanguage, getContent } = useContext(LanguageAndContentContext);
  // Without the parameter the screen acts as for a new user: no back button, and Login as the
  // destination.
  const { fromProfile = false } = useRouteParams(languageParams);

  // Passes the context's language to the store, so that the list starts from the language in use.
  useOnMount(() => {
    store.syncLanguageSelection(selectedLanguage);
    AppAnalytics.logEvent(
      fromProfile ? AnalyticsEvents.LAND_ON_LANGUAGE_SELECTION : AnalyticsEvents.LAND_ON_LANGUAGE_SELECTION_NEW_USER,
    );
  });

  // The order matters: updateList comes first because the code is read back from the store. The
  // strings are awaited before the navigation, so the next screen opens after they have been set.
  // The content request isn't awaited and doesn't hold up the navigation.
  const choose = async (position: number) => {
    store.updateList(position);
    const code = store.selectedLanguage;
    store.isLoading = true;
    await AppStrings.setLanguage(code);
    store.isLoading = false;
    setSelectedLanguage(code);
    void getContent(code);
    storage.keep(storageKeys.ONBOARDING_COMPLETED, 'true');
    fillDataPreHand();
    if (fromProfile) {
      // The language code becomes part of the event's name, so each language is counted as an
      // event of its own.
      AppAnalytics.logEvent(AnalyticsEvents.SELECTED_LANG + code);
      void navigation.navigateAndReset(RouteNames.HomeNew);
    } else {
      AppAnalytics.logEvent(AnalyticsEvents.NEW_USER_SELECTED_LANG + code);
      // Level 25 logs this extra event and level 26 doesn't. A missing level skips it too, and the
      // destination is Login in every case.
      if (device.apiLevel && device.apiLevel <= 25) AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_LOGIN_DIRECT);
      void navigation.navigateAndReset(RouteNames.Login);
    }
  };

  return (
    <BaseViewNew
      storeObject={store}
      title={AppStrings.select_language}
      showBack={fromProfile}
      onBackPress={() => navigation.pop()}
      isLogOutVisible={false}
    >
      <PageScroll
        accessibilityRole="radiogroup"
        bounces={false}
        overScrollMode="never"
        style={styles.list}
        contentContainerStyle={styles.rows}
      >
        {store.languages.map(({ key, header, engText, isSelected }, position) => (
          <Choice
            key={key}
            role="radio"
            label={engText}
            selected={isSelected}
            style={styles.row}
            onPress={() => void choose(position)}
          >
            <AppTextView style={[styles.name, isSelected && styles.selected]}>{header}</AppTextView>
            <AppTextView style={isSelected && styles.selected}>{engText}</AppTextView>
          </Choice>
        ))}
      </PageScroll>
    </BaseViewNew>
  );
});

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Colors.view_light_grey },
  rows: { gap: 12, padding: 16 },
  row: {
    paddingVertical: 14,
    paddingHorizontal: 20,
    borderRadius: 8,
    backgroundColor: Colors.white,
  },
  name: { fontSize: 20 },
  selected: { color: Colors.primary },
});

export default LanguageSelection;
