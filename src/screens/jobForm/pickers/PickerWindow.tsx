import { type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ModalWindow } from '@/ui/widgets/ModalWindow';
import { Touchable } from '@/ui/widgets/Touchable';

interface PickerWindowProps {
  title?: string;
  searchText: string;
  onSearch: (text: string) => void;
  /** Called by the close mark and by the back key. */
  onClose: () => void;
  /** The entries, or what stands in for them. */
  children: ReactNode;
}

/** A card over the dimmed form, in which one entry of a long list is searched for and picked. */
export function PickerWindow({ title, searchText, onSearch, onClose, children }: PickerWindowProps) {
  const { width, height } = useWindowDimensions();
  return (
    <ModalWindow animationType="fade" onClose={onClose}>
      <View style={[styles.card, { width: width - 50, height: height / 2 }]}>
        <View style={styles.header}>
          <AppTextView accessibilityRole={title ? 'header' : undefined} style={styles.title}>
            {title}
          </AppTextView>
          <Touchable label="Close" style={styles.close} onPress={onClose}>
            <Ionicons name="close" size={20} color={Colors.text} />
          </Touchable>
        </View>
        <View style={styles.search}>
          <AppTextInput placeholder="Search" returnKeyType="done" value={searchText} onChangeText={onSearch} />
        </View>
        {children}
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  // With the keyboard open on a small phone there is less room than half the screen.
  card: { flexShrink: 1, marginVertical: 30, paddingBottom: 10, borderRadius: 5, backgroundColor: Colors.white },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 15 },
  title: { fontSize: 16, fontWeight: '500' },
  close: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  search: { paddingHorizontal: 15, marginBottom: 5 },
});
