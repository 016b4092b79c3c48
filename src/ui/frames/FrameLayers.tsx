import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Progress } from '@/ui/widgets/Progress';

/** What a frame shows of a store's work. */
export interface FrameStore {
  isLoading: boolean;
  isIntrusiveLoading: boolean;
  loadingMessage: string;
  /** 0 or less, or none: no error. Else a type of `ErrorNoData`. */
  showErrorValue?: number | null;
  showTryAgain: boolean;
}

interface FrameLayersProps {
  store: FrameStore;
  /** Drawn in place of the content while the store loads. */
  Loader?: ComponentType;
  /** Where the content lies while an error shows. */
  contentUnderError: StyleProp<ViewStyle>;
  /** Called while there is an error, with the content's height, and again when a field that it reads changes. */
  drawError: (contentHeight: number) => ReactNode;
  children: ReactNode;
}

/**
 * The page below the header, one layer for each state of the store. Each layer watches its own fields and is
 * redrawn alone.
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

/** The content stays the same piece of the page when an error comes or goes: what was typed into it is kept. */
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
  /** Told only under an error. */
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
