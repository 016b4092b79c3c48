/*
 * Lets a person pick a language and then choose between looking for a job and hiring. The page
 * itself keeps whether the language sheet is open, while the language and its texts come from the
 * shared language context. Cards shows plain pictures as long as the texts are awaited, and then
 * cards that can be pressed. One card opens an outside link; the other replaces this screen with
 * the login and stores that onboarding is completed.
 */
import { observer } from 'mobx-react-lite';
import { useContext, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { storageKeys } from '@/core/session/keys';
import { openUrl } from '@/core/utility/outsideApps';
import { ScrollView } from '@/platform/ScrollView';
import { storage } from '@/platform/storage';
import { logAndTrack } from '@/stores/signIn/logAndTrack';
import { BaseViewV2 } from '@/ui/frames/BaseViewV2';
import { languageAndContent } from '@/ui/language/languageAndContent';
import { LanguageAndContentContext, useProductText } from '@/ui/language/LanguageAndContentContext';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { LangaugeSelectionSheet } from './LangaugeSelectionSheet';
import { LanguageEntry } from './LanguageEntry';
import { CardPicture, OnboardingCard } from './OnboardingCard';
import { ZentroviaLogo } from './ZentroviaLogo';

const events = FeatureAnalyticsEvents.signup_flow;

/** How long (ms) the cards wait for texts in the chosen language before they are shown in English. */
const TEXTS_TIMEOUT = 4000;

/** Whether `TEXTS_TIMEOUT` is over. The time restarts with each change of `since`. */
function useTextsTimeout(since: unknown): boolean {
  // Holds the value of `since` whose wait has ended, not a boolean. When `since` goes from true to
  // false, an ended true no longer matches, so the result is false in that same render without a
  // reset. `since` must not be undefined, which would match the initial state at once.
  const [ended, setEnded] = useState<unknown>();
  useEffect(() => {
    const timer = setTimeout(() => setEnded(since), TEXTS_TIMEOUT);
    // Cancels the wait for the former value. Otherwise its timer could still fire and overwrite
    // the state with a value that is out of date.
    return () => clearTimeout(timer);
  }, [since]);
  return ended === since;
}

function lookForJob(): void {
  logAndTrack(events.clicked_on_i_am_a_candidate);
  openUrl(AppConstants.CANDIDATE_FRICTION_LINK);
}

function hire(): void {
  logAndTrack(events.clicked_on_i_am_an_employer);
  // Replaces this screen instead of stacking the login on top, so going back from the login
  // doesn't lead here.
  navigation.replace(RouteNames.LoginV2);
  // lookForJob doesn't store this mark: it opens a link outside and leaves this screen in place.
  storage.keep(storageKeys.ONBOARDING_COMPLETED, 'true');
}

/** Height of a card divided by its width. */
const CARD_RATIO = 0.56;
/** Height (px) of the page above the cards. */
const HEADER_HEIGHT = 170;

/** The width at which both cards are visible. In a wide window they are side by side. */
function useCardWidth(): number {
  const { width, height } = useWindowDimensions();
  // The smaller of two limits: just under half the width, and the width at which a card fits below
  // the header. A window of 1200 by 800 gives min(588, 1125) = 588. One of 1000 by 400 gives
  // min(490, 411) = 411, so the card is about 230 high, which is what the header leaves.
  if (width > height) return Math.min(0.49 * width, (height - HEADER_HEIGHT) / CARD_RATIO);
  // In an upright window of width 400 a card is 396 wide, so the second one wraps below the first.
  // The cap of 600 applies from a width of about 606.
  return Math.min(0.99 * width, 600);
}

/**
 * areTextsHere is also true when the page has stopped waiting without any texts. The titles are
 * then in English.
 */
function Cards({ areTextsHere }: { areTextsHere: boolean }) {
  const productText = useProductText();
  const width = useCardWidth();
  // The bundler resolves require at build time, so the path must stay a literal string.
  const candidate = require('@/Assets/Images/onboarding-candidate-pic.png');
  const employer = require('@/Assets/Images/onboarding-employer-pic.png');
  // The pictures get the same width as the cards but no onPress, so no choice can be made before
  // the titles are there. The position can serve as the key because the list is fixed.
  if (!areTextsHere)
    return [candidate, employer].map((picture, position) => (
      <CardPicture key={position} picture={picture} width={width} />
    ));
  return (
    <>
      <OnboardingCard
        picture={candidate}
        width={width}
        title={productText('I want a job')}
        icon={require('@/Assets/Images/download-icon.png')}
        caption={productText('Download the app')}
        onPress={lookForJob}
      />
      <OnboardingCard
        picture={employer}
        width={width}
        title={productText('I want to hire')}
        icon={require('@/Assets/Images/hire-icon.png')}
        caption={productText('Post a new job')}
        onPress={hire}
      />
    </>
  );
}

/** First screen on a new phone. It asks whether somebody is looking for a job or hiring. */
export default observer(function PreloginPage() {
  const { selectedLanguage, productContent } = useContext(LanguageAndContentContext);
  const { hasContentFailed } = languageAndContent;
  // The language is read here only for the first render. One that is chosen later doesn't close
  // the sheet by itself; that takes a call of the setter, which the sheet receives below.
  const [showLanguageSelection, setShowLanguageSelection] = useState(!selectedLanguage);
  // The sheet closes without a choice only if the list of languages has failed to load.
  const isWithoutLanguages = !showLanguageSelection && !selectedLanguage;
  // On a first choice, closing the sheet turns this value from true to false and so starts a new
  // wait of 4 seconds for the texts of that language. If a language is known from the start, the
  // value is false at once and the time runs from the mount.
  const isTimeOver = useTextsTimeout(showLanguageSelection);

  useOnMount(() => AppAnalytics.logEvent(events.landed_on_new_prelogin_screen));

  return (
    <BaseViewV2 pageName="PreloginPage" showHeader={false} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.top}>
          <LanguageEntry screen="Prelogin" onPress={() => setShowLanguageSelection(true)} />
          <ZentroviaLogo />
        </View>
        <AppTextView isPageTitle style={styles.headline}>
          India's #1 Blue & Grey Collar Job Portal
        </AppTextView>
        <View style={styles.cards}>
          <Cards areTextsHere={Boolean(productContent) || hasContentFailed || isWithoutLanguages || isTimeOver} />
        </View>
        <LangaugeSelectionSheet
          showLanguageSelection={showLanguageSelection}
          setShowLanguageSelection={setShowLanguageSelection}
        />
      </ScrollView>
    </BaseViewV2>
  );
});

/**
 * The cards wrap, so the width from useCardWidth decides whether they stand side by side or one
 * below the other. flexGrow on page and cards hands them the free height, which alignContent
 * spreads evenly around the rows.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.white },
  page: { flexGrow: 1 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 20 },
  headline: { marginHorizontal: 16, fontSize: 30, fontWeight: '500', textAlign: 'center', color: Colors.text_black },
  cards: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'space-evenly',
    justifyContent: 'center',
    gap: 8,
    marginTop: 20,
  },
});
