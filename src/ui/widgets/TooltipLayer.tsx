import { observable, type ObservableMap } from 'mobx';
import { observer } from 'mobx-react-lite';
import { createContext, Fragment, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface Tip {
  box: ReactNode;
  onClose: () => void;
}

/** The open tooltips of a page or window, by id. */
export const Tooltips = createContext<ObservableMap<string, Tip> | undefined>(undefined);

/**
 * Shows tooltips above its content. A tap beside a tooltip closes it, and also reaches the button below the finger. The
 * root component has one layer, and so does every modal window.
 */
export const TooltipLayer = observer(function TooltipLayer({ children }: { children: ReactNode }) {
  const [tips] = useState(() => observable.map<string, Tip>({}, { deep: false }));
  const letTapThrough = () => {
    for (const { onClose } of [...tips.values()]) onClose();
    return false;
  };
  return (
    <Tooltips value={tips}>
      <View style={styles.page} onStartShouldSetResponderCapture={letTapThrough}>
        {children}
      </View>
      {[...tips].map(([id, { box }]) => (
        <Fragment key={id}>{box}</Fragment>
      ))}
    </Tooltips>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, alignSelf: 'stretch' } });
