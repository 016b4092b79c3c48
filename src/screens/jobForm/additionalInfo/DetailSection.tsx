/*
 * Frames the inputs of a requirement with a header row and, on demand, a help banner above them.
 * It keeps no state: whether the help is open comes in as a property, and taps are only passed on.
 * The banner therefore appears or goes only when the caller changes `isHelpOpen`.
 */
import { type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CloseButton } from '@/ui/widgets/CloseButton';
import { HelpBanner } from '@/ui/widgets/HelpBanner';
import { Question } from '@/ui/widgets/Question';
import { Touchable } from '@/ui/widgets/Touchable';

export interface SectionTexts {
  title: string;
  /**
   * Heading of the banner. The section's own title is used if this is undefined.
   */
  helpTitle?: string;
  /** Text of the help banner. Without it there is no help icon. */
  help?: string;
}

interface DetailSectionProps extends SectionTexts {
  place?: Ref<View>;
  isHelpOpen: boolean;
  /**
   * Gets the wanted state and is no toggle: true from the help icon, false from the cross of the
   * banner.
   */
  onHelp: (isOpen: boolean) => void;
  onClose: () => void;
  children: ReactNode;
}

/** Section for one optional requirement, with a help icon and a close button. */
export function DetailSection({
  place,
  title,
  helpTitle = title,
  help,
  isHelpOpen,
  onHelp,
  onClose,
  children,
}: DetailSectionProps) {
  // The labels of both buttons contain the title, so that a screen reader can tell the buttons of
  // several sections apart.
  return (
    <Question ref={place} title={title} style={styles.section}>
      <View style={styles.header}>
        <AppTextView accessibilityRole="header" style={styles.title}>
          {title}
        </AppTextView>
        {help && (
          <Touchable label={`${AppStrings.help}: ${title}`} style={styles.icon} onPress={() => onHelp(true)}>
            <MaterialCommunityIcons name="help-circle-outline" size={20} color={Colors.text} />
          </Touchable>
        )}
        <View style={styles.space} />
        <CloseButton label={`${AppStrings.close}: ${title}`} onPress={onClose} />
      </View>
      {help && isHelpOpen && <HelpBanner title={helpTitle} description={help} onCrossClick={() => onHelp(false)} />}
      {children}
    </Question>
  );
}

/**
 * `space` takes the free width of the header, which keeps the help icon beside the title and
 * pushes the close button to the far end.
 */
const styles = StyleSheet.create({
  section: { marginTop: 12, paddingHorizontal: 12, paddingBottom: 14, borderRadius: 8, backgroundColor: Colors.white },
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: 14, fontWeight: '700', color: Colors.greyNew },
  space: { flex: 1 },
  icon: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
