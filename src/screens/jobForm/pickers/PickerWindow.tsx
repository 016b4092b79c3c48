import { type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { useColumnWidth } from '@/ui/theme/column';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CloseButton } from '@/ui/widgets/CloseButton';
import { ModalWindow } from '@/ui/widgets/ModalWindow';

interface PickerWindowProps {
  title?: string;
  searchText: string;
  onSearch: (text: string) => void;
  /** Called by the close button and the back key. */
  onClose: () => void;
  /** The list of entries, or a spinner in its place. */
  children: ReactNode;
}

/** Modal window in which one entry of a long list is searched for and picked. */
export function PickerWindow({ title, searchText, onSearch, onClose, children }: PickerWindowProps) {
  const width = useColumnWidth();
  const { height } = useWindowDimensions();
  return (
    <ModalWindow animationType="fade" onClose={onClose}>
      <View style={[styles.card, { width: width - 50, height: height / 2 }]}>
        <View style={styles.header}>
          <AppTextView accessibilityRole={title ? 'header' : undefined} style={styles.title}>
            {title}
          </AppTextView>
          <CloseButton onPress={onClose} />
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
  // Shrinks below half the screen's height when a small phone's keyboard is open.
  card: { flexShrink: 1, marginVertical: 30, paddingBottom: 10, borderRadius: 5, backgroundColor: Colors.white },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 15 },
  title: { fontSize: 16, fontWeight: '500' },
  search: { paddingHorizontal: 15, marginBottom: 5 },
});
