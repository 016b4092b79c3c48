import { createContext, type Ref, useContext } from 'react';
import { View, type ViewProps } from 'react-native';

const QuestionContext = createContext<string | undefined>(undefined);

/**
 * Title of the surrounding question. Each option has it as a hint, because phone screen readers don't read group
 * labels.
 */
export const useQuestion = (): string | undefined => useContext(QuestionContext);

interface QuestionProps extends ViewProps {
  ref?: Ref<View>;
  /** By default the title of the surrounding `Question`. */
  title?: string;
  /** Whether only one option can be selected. */
  hasOneAnswer?: boolean;
}

/**
 * Groups the options of a question, so that a screen reader tells which question an option such as "Yes" belongs to.
 */
export function Question({ title, hasOneAnswer = false, ...view }: QuestionProps) {
  const around = useQuestion();
  const role = hasOneAnswer ? 'radiogroup' : title ? 'group' : undefined;
  return (
    <QuestionContext value={title ?? around}>
      <View role={role} aria-label={title} {...view} />
    </QuestionContext>
  );
}
