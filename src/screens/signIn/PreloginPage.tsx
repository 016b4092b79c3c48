import { type ReactNode, useContext, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { storageKeys } from '@/core/session/keys';
import { openUrl } from '@/core/utility/outsideApps';
import { storage } from '@/platform/storage';
import { logAndTrack } from '@/stores/signIn/logAndTrack';
import { BaseViewV2 } from '@/ui/frames/BaseViewV2';
import { LanguageAndContentContext, useProductText } from '@/ui/language/LanguageAndContentContext';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { LangaugeSelectionSheet } from './LangaugeSelectionSheet';
import { LanguageEntry } from './LanguageEntry';
import { OnboardingCard } from './OnboardingCard';
import { ZentroviaLogo } from './ZentroviaLogo';

const events = FeatureAnalyticsEvents.signup_flow;

/** How long the cards wait for texts in the chosen language before they speak English. */
const PATIENCE = 4000;

function AfterPatience({ children }: { children: ReactNode }) {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasPassed(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return hasPassed && children;
}

function lookForJob(): void {
  logAndTrack(events.clicked_on_i_am_a_candidate);
  openUrl(AppConstants.CANDIDATE_FRICTION_LINK);
}

function hire(): void {
  logAndTrack(events.clicked_on_i_am_an_employer);
  navigation.replace(RouteNames.LoginV2);
  storage.keep(storageKeys.ONBOARDING_COMPLETED, 'true');
}

function Cards() {
  const productText = useProductText();
  return (
    <View style={[styles.cards, { minHeight: 0.6 * useWindowDimensions().height }]}>
      <OnboardingCard
        picture={require('@/Assets/Images/onboarding-candidate-pic.png')}
        title={productText('I want a job')}
        icon={require('@/Assets/Images/download-icon.png')}
        caption={productText('Download the app')}
        onPress={lookForJob}
      />
      <OnboardingCard
        picture={require('@/Assets/Images/onboarding-employer-pic.png')}
        title={productText('I want to hire')}
        icon={require('@/Assets/Images/hire-icon.png')}
        caption={productText('Post a new job')}
        onPress={hire}
      />
    </View>
  );
}

/** Tells job seekers and employers apart, once for each phone. */
export default function PreloginPage() {
  const { selectedLanguage, productContent } = useContext(LanguageAndContentContext);
  const [showLanguageSelection, setShowLanguageSelection] = useState(!selectedLanguage);
  // The sheet leaves only without a language when there is no list to choose from.
  const isWithoutLanguages = !showLanguageSelection && !selectedLanguage;

  useOnMount(() => AppAnalytics.logEvent(events.landed_on_new_prelogin_screen));

  return (
    <BaseViewV2 pageName="PreloginPage" showHeader={false} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.top}>
          <LanguageEntry screen="Prelogin" onPress={() => setShowLanguageSelection(true)} />
          <ZentroviaLogo />
        </View>
        <AppTextView accessibilityRole="header" style={styles.headline}>
          India's #1 Blue & Grey Collar Job Portal
        </AppTextView>
        {productContent || isWithoutLanguages ? (
          <Cards />
        ) : (
          <AfterPatience key={String(showLanguageSelection)}>
            <Cards />
          </AfterPatience>
        )}
        <LangaugeSelectionSheet
          showLanguageSelection={showLanguageSelection}
          setShowLanguageSelection={setShowLanguageSelection}
        />
      </ScrollView>
    </BaseViewV2>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.white },
  page: { flexGrow: 1 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 20 },
  headline: { marginHorizontal: 16, fontSize: 30, fontWeight: '500', textAlign: 'center', color: Colors.text_black },
  cards: { alignItems: 'center', justifyContent: 'space-evenly', gap: 8, marginTop: 20 },
});
