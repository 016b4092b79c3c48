/*
 * Compiles short pieces of code with the plugin as the only transformation and compares the
 * compact output. Both vocabularies are imported each time, and an import vanishes once no
 * reference needs it.
 */
import { transformSync } from '@babel/core';
import inlineEventNames from './inlineEventNames';

const compile = (code: string) =>
  transformSync(
    `import { AnalyticsEvents } from './AnalyticsEvents';
import { FeatureAnalyticsEvents as Features } from './FeatureAnalyticsEvents';
${code}`,
    { configFile: false, babelrc: false, compact: true, plugins: [inlineEventNames] },
  )?.code;

it.each([
  ['log(AnalyticsEvents.NEW_REGISTER);', 'log("new_register");'],
  ['const { deeplink_opened } = Features;', 'const{deeplink_opened}={deeplink_opened:"deeplink_opened"};'],
  [
    'const events = Features.pricing.pricingCard;',
    'const events={pricing_card_shown:"pricing_card_shown",sku_option_selected:"sku_option_selected",' +
      'buy_cta_clicked:"buy_cta_clicked",benefits_toggle_clicked:"benefits_toggle_clicked"};',
  ],
])('writes the names into %s', (code, expected) => {
  expect(compile(code)).toBe(expected);
});

// A computed key, an entry that isn't a plain string and the bare table can't be replaced, so this
// import stays. The one of Features goes, as nothing refers to it.
it.each(['log(AnalyticsEvents[name]);', 'log(AnalyticsEvents.LAND_ON_UPDATE_DIALOG);', 'log(AnalyticsEvents);'])(
  'leaves the vocabulary where it is needed as a whole: %s',
  (code) => {
    expect(compile(code)).toBe(`import{AnalyticsEvents}from'./AnalyticsEvents';${code}`);
  },
);
