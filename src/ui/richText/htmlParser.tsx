import { type ReactElement } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { showToast } from '@/core/showToast';
import { captureException } from '@/platform/crashReports';
import { openAddress } from '@/platform/links';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/** Matches a link, a line break or a bold text. */
const MARKUP = /<a\b[^>]*>(.*?)<\/a>|<br\s*\/?>|<b>(.*?)<\/b>/g;
const ADDRESS = /href="([^"]*)"/;

function openLink(link: string, label: string, eventName: string): void {
  if (eventName) AppAnalytics.logEvent(eventName, { href: label });
  const address = ADDRESS.exec(link)?.[1];
  if (address) openAddress(address).catch(() => showToast('Your phone does not support'));
}

/**
 * Converts a text with HTML links, line breaks and bold parts into elements for a `Text`. Other tags are shown as plain
 * text. Returns undefined if there is no text.
 */
export function htmlParser(
  markup: string | null | undefined,
  eventName = '',
  style?: StyleProp<TextStyle>,
): ReactElement[] | undefined {
  if (typeof markup !== 'string') {
    captureException(new TypeError(`No text to parse: ${markup}`));
    return undefined;
  }
  const runs: ReactElement[] = [];
  const add = (text: string, own?: TextStyle) => {
    if (text === '') return;
    runs.push(
      <Text key={runs.length} style={[own, style]}>
        {text}
      </Text>,
    );
  };
  let read = 0;
  for (const { 0: found, 1: label, 2: bold, index } of markup.matchAll(MARKUP)) {
    add(markup.slice(read, index));
    read = index + found.length;
    if (label !== undefined) {
      const open = () => openLink(found, label, eventName);
      runs.push(
        <AppTextView key={runs.length} accessibilityRole="link" style={[styles.link, style]} onPress={open}>
          {label}
        </AppTextView>,
      );
    } else if (bold !== undefined) add(bold, styles.bold);
    else add('\n');
  }
  const rest = markup.slice(read);
  // A service sends the word "undefined" if it has no text.
  if (rest !== 'undefined') add(rest);
  return runs;
}

const styles = StyleSheet.create({
  link: { color: Colors.primary, textDecorationLine: 'underline' },
  bold: { fontWeight: '800' },
});
