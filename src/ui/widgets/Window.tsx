import { observer } from 'mobx-react-lite';
import { createContext, useContext } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { _rootStore } from '@/core/stores/rootStore';
import { useIsInFront } from '@/ui/useIsInFront';

/** True around the one window that stays over all others. */
export const OverAll = createContext(false);

/**
 * A layer over the whole app, for as long as its screen is in front. While the account is restricted, only the sheet
 * that says so is shown.
 */
export const Window = observer(function Window({ visible = true, ...modal }: ModalProps) {
  const isOverAll = useContext(OverAll);
  const isInFront = useIsInFront();
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible && isInFront && (isOverAll || !_rootStore.restrictUserModalContent)}
      {...modal}
    />
  );
});
