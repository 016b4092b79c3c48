import { observer } from 'mobx-react-lite';
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { languageAndContent, textFrom } from './languageAndContent';

type ContextValue = Pick<
  typeof languageAndContent,
  'selectedLanguage' | 'setSelectedLanguage' | 'productContent' | 'getContent'
>;

export const LanguageAndContentContext = createContext<ContextValue>(languageAndContent);

/** Wraps the whole app. When the language or its texts change, the components that use the context are re-rendered. */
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

/** Returns a function that translates an English sentence with the downloaded texts, if they contain it. */
export function useProductText(): (sentence: string) => string {
  const { productContent } = useContext(LanguageAndContentContext);
  return (sentence) => textFrom(productContent, sentence);
}
