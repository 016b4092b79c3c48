import type { ReactNode } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { AboveKeyboard } from './keyboard';

/** An outside service's page, shown over the current screen and between the phone's status and navigation bars. */
export const PageOverApp = ({ onClose, children }: { onClose: () => void; children: ReactNode }) => (
  <Modal animationType="slide" statusBarTranslucent navigationBarTranslucent onRequestClose={onClose}>
    <AboveKeyboard>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <SafeAreaView style={styles.page}>{children}</SafeAreaView>
      </SafeAreaProvider>
    </AboveKeyboard>
  </Modal>
);

const styles = StyleSheet.create({
  // The colour behind the phone's bars, whose icons are white.
  page: { flex: 1, backgroundColor: '#4154af' },
});
