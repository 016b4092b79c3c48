/*
 * Shows the logo, a headline and two promises in the chosen language, and can open the language
 * sheet over them. The one piece of state is whether the sheet is open: LanguageEntry sets it, and
 * the sheet gets the setter to change it. The window's height picks between two text sizes.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useProductText } from '@/ui/language/LanguageAndContentContext';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { LangaugeSelectionSheet } from './LangaugeSelectionSheet';
import { LanguageEntry } from './LanguageEntry';
import { ZentroviaLogo } from './ZentroviaLogo';

/** The upper part of the sign-in screen, with what Zentrovia offers and the button for languages. */
export function SignInWelcome() {
  const productText = useProductText();
  // A window 740 high keeps the smaller text, and one of 800 gets the larger. The large styles
  // stand last in their arrays so that they override the base sizes; when this is false, React
  // Native ignores the entry.
  const isTall = useWindowDimensions().height > 740;
  const [choosesLanguage, setChoosesLanguage] = useState(false);

  // The sheet is given its own layer that fills this view, so opening it doesn't move the headline
  // or the promises.
  return (
    <View style={styles.welcome}>
      <LanguageEntry screen="Login" style={styles.language} onPress={() => setChoosesLanguage(true)} />
      <ZentroviaLogo />
      <AppTextView isPageTitle style={[styles.headline, isTall && styles.largeHeadline]}>
        {productText('Zentrovia helps you hire staff in 2 days.')}
      </AppTextView>
      <View>
        {['50+ job categories', '2cr+ qualified candidates'].map((promise) => (
          <AppTextView key={promise} style={[styles.promise, isTall && styles.largePromise]}>
            • {productText(promise)}
          </AppTextView>
        ))}
      </View>
      <View style={[styles.languageSheet, !choosesLanguage && styles.hidden]}>
        <LangaugeSelectionSheet showLanguageSelection={choosesLanguage} setShowLanguageSelection={setChoosesLanguage} />
      </View>
    </View>
  );
}

/**
 * zIndex lifts the language button above its siblings, which are rendered after it and would
 * otherwise be drawn over it. overflow clips the sheet's layer to this part of the screen.
 */
const styles = StyleSheet.create({
  welcome: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 12,
    paddingHorizontal: '5%',
  },
  language: { position: 'absolute', zIndex: 1, top: 12, right: '5%' },
  headline: {
    marginVertical: 10,
    fontSize: 21,
    lineHeight: 28,
    fontWeight: '500',
    textAlign: 'center',
    color: '#283886',
  },
  largeHeadline: { marginVertical: 18, fontSize: 26, lineHeight: 35 },
  promise: { fontSize: 15, lineHeight: 22, color: Colors.greyNew },
  largePromise: { fontSize: 17, lineHeight: 27 },
  languageSheet: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  // Mounted but hidden: the sheet loads its list in advance, and its loading placeholder isn't shown.
  hidden: { display: 'none' },
});
