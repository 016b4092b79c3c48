import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { AppAnalytics } from '@/api/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/api/FeatureAnalyticsEvents';
import type { Language } from '@/api/staticContent';
import { SvgPicture } from '@/platform/SvgPicture';
import { AppStrings } from '@/ui/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface LanguageSelectionRadioGroupProps {
  data: Language[];
  selectedLanguage: string | null;
  setSelectedLanguage: (code: string) => void;
}

export function LanguageSelectionRadioGroup({
  data,
  selectedLanguage,
  setSelectedLanguage,
}: LanguageSelectionRadioGroupProps) {
  useOnMount(() => {
    const language = selectedLanguage || data[0]?.code;
    if (language) setSelectedLanguage(language);
  });

  const select = (code: string) => {
    AppAnalytics.logEvent(FeatureAnalyticsEvents.signup_flow.toggle_language_selection, {
      prev_val: selectedLanguage,
      new_val: code,
    });
    setSelectedLanguage(code);
    AppStrings.setLanguage(code);
  };

  return (
    <ScrollView accessibilityRole="radiogroup">
      {data.map(({ code, name, name_in_english, symbol }, position) => (
        <TouchableOpacity
          key={position}
          accessibilityRole="radio"
          accessibilityLabel={name_in_english}
          accessibilityState={{ checked: code === selectedLanguage }}
          style={[styles.row, position < data.length - 1 && styles.divided]}
          onPress={() => select(code)}
        >
          <SvgPicture address={symbol} size={36} />
          <View style={styles.names}>
            <AppTextView style={styles.name}>{name}</AppTextView>
            <AppTextView style={styles.englishName}>{name_in_english}</AppTextView>
          </View>
          <View style={styles.circle}>{code === selectedLanguage && <View style={styles.dot} />}</View>
        </TouchableOpacity>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 20 },
  divided: { borderBottomWidth: 1, borderBottomColor: Colors.greyLightNew3 },
  names: { flex: 1, marginLeft: 15 },
  name: { fontSize: 18, fontWeight: '500', color: Colors.primaryNew },
  englishName: { fontSize: 13, color: Colors.greyLightNew2 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 15,
    height: 15,
    borderWidth: 1,
    borderColor: Colors.primaryNew,
    borderRadius: 7.5,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.primaryNew },
});
