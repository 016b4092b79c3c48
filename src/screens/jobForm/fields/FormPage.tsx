import { createContext, type ReactNode, type RefObject, useContext, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import type { FormErrorKey } from '@/stores/jobForm/formErrors';
import { PageScroll } from '@/ui/widgets/PageScroll';

/** Room above a field that is brought into view. */
const ABOVE = 15;

/** What belongs to the text field above it leaves that one in view. */
const FIELD = 60;

type FirstError = () => void;

interface Page {
  /** A field tells where its errors are shown. The result takes it out again. */
  register: (view: View, errors: readonly FormErrorKey[]) => () => void;
  showFirstError: FirstError;
  /** Scrolls down to the end of what has come up below a text field: it may be under the edge, or the keyboard. */
  showBelowField: (view: View) => void;
}

const PageContext = createContext<Page>({
  register: () => () => {},
  showFirstError: () => {},
  showBelowField: () => {},
});

/** How far down a page a view of it is. */
export const topOf = (view: View, page: View) =>
  new Promise<number>((resolve) => {
    view.measureLayout(
      page,
      (_left, top) => resolve(top),
      () => resolve(Infinity),
    );
  });

/** The scrolled part of a form, which can bring the first faulty field into view. */
export function FormPage({ children }: { children: ReactNode }) {
  const form = useStore(FormController);
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  /** The part of the page that is in view. */
  const shown = useRef({ top: 0, height: 0 });
  const [fields] = useState(() => new Map<View, readonly FormErrorKey[]>());

  const showFirstError = async () => {
    const { formInputError } = form;
    const page = content.current;
    const faulty = [...fields].filter(([, errors]) => errors.some((key) => formInputError[key]));
    if (!page || !faulty.length) return;
    const tops = await Promise.all(faulty.map(([view]) => topOf(view, page)));
    scroll.current?.scrollTo({ y: Math.max(0, Math.min(...tops) - ABOVE) });
  };
  const [page] = useState<Page>(() => ({
    register(view, errors) {
      fields.set(view, errors);
      return () => fields.delete(view);
    },
    // Once the messages are drawn: they move what is below them.
    showFirstError: () => void setTimeout(showFirstError, 0),
    showBelowField(view) {
      if (!content.current) return;
      view.measureLayout(content.current, (_left, top, _width, height) => {
        const y = Math.min(top + height - shown.current.height, top - FIELD);
        if (y > shown.current.top) scroll.current?.scrollTo({ y });
      });
    },
  }));

  return (
    <PageContext value={page}>
      <PageScroll
        ref={scroll}
        style={styles.fill}

        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => (shown.current.top = nativeEvent.contentOffset.y)}
        onLayout={({ nativeEvent }) => (shown.current.height = nativeEvent.layout.height)}
      >
        <View ref={content} style={styles.content}>
          {children}
        </View>
      </PageScroll>
    </PageContext>
  );
}

/** Brings the first field with an error into view, after a step was refused. */
export const useFirstError = (): FirstError => useContext(PageContext).showFirstError;

/** For the `onLayout` of what comes up below a text field. */
export function useShownBelowField(): { ref: RefObject<View | null>; onLayout: () => void } {
  const { showBelowField } = useContext(PageContext);
  const ref = useRef<View>(null);
  return { ref, onLayout: () => ref.current && showBelowField(ref.current) };
}

/** The place of a field: the page scrolls here when one of these errors is the first. */
export function FieldPlace({ errors, children }: { errors: readonly FormErrorKey[]; children: ReactNode }) {
  const { register } = useContext(PageContext);
  const [keys] = useState(errors);
  const [place] = useState(() => (view: View | null) => (view ? register(view, keys) : undefined));
  return <View ref={place}>{children}</View>;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { marginHorizontal: 20, marginBottom: 20 },
});
