import type { StyleProp, ViewStyle } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { AppStrings } from '@/core/strings/AppStrings';
import { ServedIcon } from '@/ui/icons/ServedIcon';
import { Touchable } from '@/ui/widgets/Touchable';

interface LanguageEntryProps {
  /** The screen with this button, for the analytics event. */
  screen: 'Login' | 'Prelogin';
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Button that opens the choice of languages. It has only an icon, for people who can't read the current language. */
export function LanguageEntry({ screen, onPress, style }: LanguageEntryProps) {
  const open = () => {
    AppAnalytics.logEvent(FeatureAnalyticsEvents.signup_flow.clicked_on_open_language_selection, { screen });
    onPress();
  };
  return (
    <Touchable label={AppStrings.select_language} style={style} onPress={open}>
      <ServedIcon name="choose_language" size={40} />
    </Touchable>
  );
}
