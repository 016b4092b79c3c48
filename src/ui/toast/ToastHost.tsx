import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useContext, useEffect, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { toast } from '@/core/showToast';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/**
 * Shows the toasts. The root component has a host. Each modal window has its own, because the window covers the root's.
 * Only the host that was mounted last shows the message.
 */
export const ToastHost = observer(function ToastHost({ isOnTop = false }: { isOnTop?: boolean }) {
  const id = useId();
  const { top = 0, bottom = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  useEffect(() => {
    runInAction(() => toast.hosts.push(id));
    return () => runInAction(() => void toast.hosts.splice(toast.hosts.indexOf(id), 1));
  }, [id]);
  const text = toast.hosts.at(-1) === id ? toast.text : '';
  return (
    <View
      pointerEvents="none"
      accessibilityLiveRegion="polite"
      style={[styles.place, isOnTop ? { top: top + 24 } : { bottom: bottom + 60 }]}
    >
      {text !== '' && <AppTextView style={styles.message}>{text}</AppTextView>}
    </View>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 24, right: 24, zIndex: 1000, alignItems: 'center' },
  message: {
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 22,
    overflow: 'hidden',
    fontSize: 14,
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: '#323232',
  },
});
