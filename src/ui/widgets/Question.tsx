import { createContext, type Ref, useContext } from 'react';
import { View, type ViewProps } from 'react-native';

const QuestionContext = createContext<string | undefined>(undefined);

/** The question that is answered here. A phone's screen reader names no group: there each choice says it. */
export const useQuestion = (): string | undefined => useContext(QuestionContext);

interface QuestionProps extends ViewProps {
  ref?: Ref<View>;
  /** Without it the question is the one around. */
  title?: string;
  /** One choice takes the place of the other. */
  hasOneAnswer?: boolean;
}

/** Holds what answers a question, so that a screen reader tells what "Yes" belongs to. */
export function Question({ title, hasOneAnswer = false, ...view }: QuestionProps) {
  const around = useQuestion();
  const role = hasOneAnswer ? 'radiogroup' : title ? 'group' : undefined;
  return (
    <QuestionContext value={title ?? around}>
      <View role={role} aria-label={title} {...view} />
    </QuestionContext>
  );
}
