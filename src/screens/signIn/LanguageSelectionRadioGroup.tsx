/*
 * Shows languages as radio rows with a symbol, the name in the language itself and the English
 * name. The parent owns the selection: a tap reports the new code through the setter, and the
 * marked row changes when the parent passes the code back.
 */
import { StyleSheet, View } from 'react-native';
import type { Language } from '@/api/staticContent';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { AppStrings } from '@/core/strings/AppStrings';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Choice } from '@/ui/widgets/Choice';
import { FadingScrollView } from '@/ui/widgets/FadingScrollView';
import { RadioCircle } from '@/ui/widgets/RadioCircle';

interface LanguageSelectionRadioGroupProps {
  data: Language[];
  /**
   * Null or an empty string means that nothing is chosen yet.
   */
  selectedLanguage: string | null;
  setSelectedLanguage: (code: string) => void;
}

export function LanguageSelectionRadioGroup({
  data,
  selectedLanguage,
  setSelectedLanguage,
}: LanguageSelectionRadioGroupProps) {
  // Keeps an existing choice, or else preselects the first language. With an empty list and no
  // choice, the setter isn't called. This path neither logs an event nor loads strings, unlike a
  // tap.
  useOnMount(() => {
    const language = selectedLanguage || data[0]?.code;
    if (language) setSelectedLanguage(language);
  });

  const select = (code: string) => {
    // The prop still holds the value from the last render, so prev_val is the choice before this
    // tap.
    AppAnalytics.logEvent(FeatureAnalyticsEvents.signup_flow.toggle_language_selection, {
      prev_val: selectedLanguage,
      new_val: code,
    });
    setSelectedLanguage(code);
    void AppStrings.setLanguage(code);
  };

  // Each row but the last gets a dividing line: of three rows, positions 0 and 1 have it and
  // position 2 doesn't.
  return (
    <FadingScrollView accessibilityRole="radiogroup">
      {data.map(({ code, name, name_in_english, symbol }, position) => (
        <Choice
          key={position}
          role="radio"
          label={name_in_english}
          selected={code === selectedLanguage}
          style={[styles.row, position < data.length - 1 && styles.divided]}
          onPress={() => select(code)}
        >
          <ServedPicture address={symbol} size={36} />
          <View style={styles.names}>
            <AppTextView style={styles.name}>{name}</AppTextView>
            <AppTextView style={styles.englishName}>{name_in_english}</AppTextView>
          </View>
          <RadioCircle selected={code === selectedLanguage} style={styles.circle} />
        </Choice>
      ))}
    </FadingScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 20 },
  divided: { borderBottomWidth: 1, borderBottomColor: Colors.greyLightNew3 },
  names: { flex: 1, marginLeft: 15 },
  name: { fontSize: 18, fontWeight: '500', color: Colors.primaryNew },
  englishName: { fontSize: 13, color: Colors.text },
  circle: { marginRight: 0 },
});
