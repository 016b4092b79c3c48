/*
 * Compares each translation with the English texts. The keys are the sentences to translate, so a
 * key tells whether its translation needs the phone number.
 */
import english from './product_content.en.json';
import hindi from './product_content.hi.json';
import kannada from './product_content.kn.json';
import marathi from './product_content.mr.json';
import tamil from './product_content.ta.json';
import telugu from './product_content.te.json';

it.each(Object.entries({ hindi, kannada, marathi, tamil, telugu }))(
  'translates every text into %s, and keeps the placeholder of the phone number',
  (_language, texts: Record<string, string>) => {
    // Arrays are compared in order, so the keys must also have the same sequence.
    expect(Object.keys(texts)).toEqual(Object.keys(english));
    for (const [sentence, text] of Object.entries(texts)) {
      expect(text.includes('9999999999')).toBe(sentence.includes('9999999999'));
    }
  },
);
