import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Progress } from '@/ui/widgets/Progress';

/** The part of a store that a page frame shows. */
export interface FrameStore {
  isLoading: boolean;
  isIntrusiveLoading: boolean;
  loadingMessage: string;
  /** A value of `errorTypes`. No error if it is missing, 0 or less. */
  showErrorValue?: number | null;
  showTryAgain: boolean;
}

interface FrameLayersProps {
  store: FrameStore;
  /** Replaces the content while the store loads. */
  Loader?: ComponentType;
  /** Style of the content while an error is shown. */
  contentUnderError: StyleProp<ViewStyle>;
  /** Renders the error. It gets the height of the content, and is observed like an `observer` component. */
  drawError: (contentHeight: number) => ReactNode;
  children: ReactNode;
}

/**
 * The page below the header: content, waiting window and error in separate layers. Each observes only the fields that
 * it needs, so that a change doesn't render the others again.
 */
export function FrameLayers({ store, Loader, contentUnderError, drawError, children }: FrameLayersProps) {
  const [contentHeight, setContentHeight] = useState(0);
  return (
    <View style={styles.page}>
      <ContentLayer store={store} Loader={Loader} underError={contentUnderError} onHeight={setContentHeight}>
        {children}
      </ContentLayer>
      <WaitLayer store={store} />
      <ErrorLayer store={store} draw={() => drawError(contentHeight)} />
    </View>
  );
}

const hasError = ({ showErrorValue }: FrameStore) => Boolean(showErrorValue && showErrorValue > 0);

/** Keeps the content mounted while an error is shown, so that typed text isn't lost. */
const ContentLayer = observer(function ContentLayer({
  store,
  Loader = Progress,
  underError,
  onHeight,
  children,
}: {
  store: FrameStore;
  Loader?: ComponentType;
  underError: StyleProp<ViewStyle>;
  /** Called only while an error is shown. */
  onHeight: (height: number) => void;
  children: ReactNode;
}) {
  const failed = hasError(store);
  return (
    <>
      {store.isLoading && (
        <View style={styles.spinner}>
          <Loader />
        </View>
      )}
      {(failed || !store.isLoading) && (
        <View
          style={failed ? underError : styles.content}
          onLayout={failed ? ({ nativeEvent }) => onHeight(nativeEvent.layout.height) : undefined}
        >
          {children}
        </View>
      )}
    </>
  );
});

const WaitLayer = observer(function WaitLayer({ store }: { store: FrameStore }) {
  return store.isIntrusiveLoading && <Progress isIntrusive loadingMsg={store.loadingMessage} />;
});

const ErrorLayer = observer(function ErrorLayer({ store, draw }: { store: FrameStore; draw: () => ReactNode }) {
  return hasError(store) && draw();
});

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', overflow: 'hidden' },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  content: { flex: 1, width: '100%' },
});
