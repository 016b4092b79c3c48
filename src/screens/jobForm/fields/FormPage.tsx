import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { getStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import type { FormErrorKey } from '@/stores/jobForm/formErrors';

/** Room above a field that is brought into view. */
const ABOVE = 15;

type FirstError = () => void;

interface Page {
  /** A field tells where its errors are shown. The result takes it out again. */
  register: (view: View, errors: readonly FormErrorKey[]) => () => void;
  showFirstError: FirstError;
}

const PageContext = createContext<Page>({ register: () => () => {}, showFirstError: () => {} });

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
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const [fields] = useState(() => new Map<View, readonly FormErrorKey[]>());

  const showFirstError = async () => {
    const { formInputError } = getStore(FormController);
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
  }));

  return (
    <PageContext value={page}>
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView ref={scroll} style={styles.fill} keyboardShouldPersistTaps="handled">
          <View ref={content} style={styles.content}>
            {children}
          </View>
        </ScrollView>
      </KeyboardAvoidingView>
    </PageContext>
  );
}

/** Brings the first field with an error into view, after a step was refused. */
export const useFirstError = (): FirstError => useContext(PageContext).showFirstError;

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
