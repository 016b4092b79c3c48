import { observer } from 'mobx-react-lite';
import { createContext, useContext, useEffect } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { _rootStore } from '@/core/stores/rootStore';
import { returnFocus } from '@/platform/focus';
import { useIsInFront } from '@/ui/useIsInFront';

/** True around the one window that stays over all others. */
export const OverAll = createContext(false);

/**
 * Whether something that lies over the whole app may be seen: for as long as its screen is in front, and while the
 * account is restricted only the sheet that says so. Its reader is an observer.
 */
export function useMayCover(): boolean {
  const isOverAll = useContext(OverAll);
  const isInFront = useIsInFront();
  return isInFront && (isOverAll || !_rootStore.restrictUserModalContent);
}

/** A layer over the whole app. */
export const Window = observer(function Window({ visible = true, ...modal }: ModalProps) {
  const mayCover = useMayCover();
  useEffect(() => returnFocus, []);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible && mayCover}
      onDismiss={returnFocus}
      {...modal}
    />
  );
});
