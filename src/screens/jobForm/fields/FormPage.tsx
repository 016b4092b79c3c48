import { createContext, type ReactNode, type RefObject, useContext, useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import type { FormErrorKey } from '@/stores/jobForm/formErrors';
import { PageScroll } from '@/ui/widgets/PageScroll';

/** Pixels left free above a field that is scrolled into view. */
const MARGIN = 15;

/** Height (px) of a text field, which stays in view above its suggestions. */
const FIELD_HEIGHT = 60;

type FirstError = () => void;

interface Page {
  /** Registers the view in which these errors are shown. Returns the function that ends the registration. */
  register: (view: View, errors: readonly FormErrorKey[]) => () => void;
  showFirstError: FirstError;
  /** Scrolls to a view that has appeared below a text field, if it is hidden by the keyboard or the screen's edge. */
  showBelowField: (view: View) => void;
}

const PageContext = createContext<Page>({
  register: () => () => {},
  showFirstError: () => {},
  showBelowField: () => {},
});

/** Distance (px) of a view from the top of its page. Infinite if it can't be measured. */
export const topOf = (view: View, page: View) =>
  new Promise<number>((resolve) => {
    view.measureLayout(
      page,
      (_left, top) => resolve(top),
      () => resolve(Infinity),
    );
  });

/** Scroll view for one step of the job form. It can scroll to the first field with an error. */
export function FormPage({ children }: { children: ReactNode }) {
  const form = useStore(FormController);
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  /** Visible part of the page (px). */
  const shown = useRef({ top: 0, height: 0 });
  const [fields] = useState(() => new Map<View, readonly FormErrorKey[]>());

  const showFirstError = async () => {
    const { formInputError } = form;
    const page = content.current;
    const faulty = [...fields].filter(([, errors]) => errors.some((key) => formInputError[key]));
    if (!page || !faulty.length) return;
    const tops = await Promise.all(faulty.map(([view]) => topOf(view, page)));
    scroll.current?.scrollTo({ y: Math.max(0, Math.min(...tops) - MARGIN) });
  };
  const [page] = useState<Page>(() => ({
    register(view, errors) {
      fields.set(view, errors);
      return () => fields.delete(view);
    },
    // Waits until the error messages are drawn, since they push down the fields below.
    showFirstError: () => void setTimeout(showFirstError, 0),
    showBelowField(view) {
      if (!content.current) return;
      view.measureLayout(content.current, (_left, top, _width, height) => {
        const y = Math.min(top + height - shown.current.height, top - FIELD_HEIGHT);
        if (y > shown.current.top) scroll.current?.scrollTo({ y });
      });
    },
  }));

  // A step can open with an error, if one of its questions has appeared after the step was left.
  useEffect(() => page.showFirstError(), [page]);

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

/** Returns the function that scrolls to the first field with an error. */
export const useFirstError = (): FirstError => useContext(PageContext).showFirstError;

/** Properties for a view that appears below a text field, such as suggestions. They make the page scroll to it. */
export function useShownBelowField(): { ref: RefObject<View | null>; onLayout: () => void } {
  const { showBelowField } = useContext(PageContext);
  const ref = useRef<View>(null);
  return { ref, onLayout: () => ref.current && showBelowField(ref.current) };
}

/** Wraps a field, so that the page can scroll to it when it has one of these errors. */
export function FieldPlace({ errors, children }: { errors: readonly FormErrorKey[]; children: ReactNode }) {
  const { register } = useContext(PageContext);
  const [keys] = useState(errors);
  const place = useRef<View>(null);
  useEffect(() => register(place.current!, keys), [register, keys]);
  return <View ref={place}>{children}</View>;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { marginHorizontal: 20, marginBottom: 20 },
});
