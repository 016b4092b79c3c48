import { observer } from 'mobx-react-lite';
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { languageAndContent, textFrom } from './languageAndContent';

type ContextValue = Pick<
  typeof languageAndContent,
  'selectedLanguage' | 'setSelectedLanguage' | 'productContent' | 'getContent'
>;

export const LanguageAndContentContext = createContext<ContextValue>(languageAndContent);

/** Redraws the readers of the context when the language or its texts change. Stands once, around the whole app. */
export const LanguageAndContentProvider = observer(function LanguageAndContentProvider({
  children,
}: {
  children: ReactNode;
}) {
  const { selectedLanguage, setSelectedLanguage, productContent, getContent } = languageAndContent;
  const value = useMemo(
    () => ({ selectedLanguage, setSelectedLanguage, productContent, getContent }),
    [selectedLanguage, setSelectedLanguage, productContent, getContent],
  );
  return <LanguageAndContentContext.Provider value={value}>{children}</LanguageAndContentContext.Provider>;
});

/** Gives the reader of downloaded texts: the text for an English sentence, else the sentence itself. */
export function useProductText(): (sentence: string) => string {
  const { productContent } = useContext(LanguageAndContentContext);
  return (sentence) => textFrom(productContent, sentence);
}
