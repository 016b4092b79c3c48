import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { Touchable } from './Touchable';

interface AccordionElementProps {
  Title: ReactNode;
  ExpandedElement: ReactNode;
  /** Name of the event to log at each tap. Its attribute `action` is "expand" or "contract". */
  fireAnalyticsEvent?: string;
  fireAnalyticsEventAttributes?: object;
  /** Puts the arrow at the right instead of the left. */
  alignImageRight?: boolean;
  /** Replaces the default border and spacing. */
  containerStyles?: StyleProp<ViewStyle>;
}

/** A row that shows or hides more content below it. */
export function AccordionElement({
  Title,
  ExpandedElement,
  fireAnalyticsEvent = '',
  fireAnalyticsEventAttributes = {},
  alignImageRight = false,
  containerStyles = styles.container,
}: AccordionElementProps) {
  const [isExpanded, setIsExpanded] = useState(false);
  const toggle = () => {
    const action = isExpanded ? 'contract' : 'expand';
    if (fireAnalyticsEvent) AppAnalytics.logEvent(fireAnalyticsEvent, { ...fireAnalyticsEventAttributes, action });
    setIsExpanded(!isExpanded);
  };
  return (
    <View style={containerStyles}>
      <Touchable expanded={isExpanded} style={[styles.row, alignImageRight && styles.reversed]} onPress={toggle}>
        <MaterialCommunityIcons name={isExpanded ? 'chevron-up' : 'chevron-down'} size={20} color={Colors.primaryNew} />
        <View style={styles.title}>{Title}</View>
      </Touchable>
      {isExpanded && ExpandedElement}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    marginVertical: 5,
    paddingVertical: 25,
    borderBottomWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.borderLightGrey,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  reversed: { flexDirection: 'row-reverse' },
  title: { flex: 1 },
});
