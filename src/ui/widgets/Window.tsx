import { observer } from 'mobx-react-lite';
import { createContext, useContext, useEffect } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { _rootStore } from '@/core/stores/rootStore';
import { returnFocus } from '@/platform/focus';
import { useIsInFront } from '@/ui/useIsInFront';

/** True inside the sheet about a restricted account, which is the only window shown then. */
export const OverAll = createContext(false);

/**
 * Whether a window or tooltip may be shown: its screen has to be in front, and the account must not be restricted.
 * While the account is restricted, only the sheet that explains this is shown. Use this in an `observer` component.
 */
export function useMayCover(): boolean {
  const isOverAll = useContext(OverAll);
  const isInFront = useIsInFront();
  return isInFront && (isOverAll || !_rootStore.restrictUserModalContent);
}

/** A modal window that is hidden while another screen covers its own. It returns the focus when it closes. */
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
