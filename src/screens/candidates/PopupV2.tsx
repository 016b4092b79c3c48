/*
 * Draws a modal dialog from the texts, icon and handlers it is given: a rounded tab with the icon,
 * a card below it, scrolling content and one button at the bottom. It keeps no state, so the
 * caller decides when it is shown and must stop rendering it to close it.
 */
import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ScrollView } from '@/platform/ScrollView';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { CloseButton } from '@/ui/widgets/CloseButton';
import { ModalWindow } from '@/ui/widgets/ModalWindow';

interface PopupV2Props {
  topIcon: ComponentProps<typeof MaterialCommunityIcons>['name'];
  titleText: string;
  /**
   * Colours both the icon and the title.
   */
  titleColor: string;
  /**
   * Applied last, so it can also override the title's size and colour.
   */
  titleStyle?: StyleProp<TextStyle>;
  body: ReactNode;
  ctaText: string;
  /**
   * The dialog doesn't close itself after this, so a caller that wants it gone has to do that in
   * the handler.
   */
  ctaClick: () => void;
  /**
   * Called by the cross and also handed to the modal window for its own ways of closing.
   */
  onClose: () => void;
}

/** A dialog with an icon that sticks out above its upper edge. */
export const PopupV2 = ({
  topIcon,
  titleText,
  titleColor,
  titleStyle,
  body,
  ctaText,
  ctaClick,
  onClose,
}: PopupV2Props) => (
  <ModalWindow animationType="slide" onClose={onClose}>
    <View style={styles.tab}>
      <MaterialCommunityIcons name={topIcon} size={36} color={titleColor} />
    </View>
    <View style={styles.card}>
      <CloseButton style={styles.cross} onPress={onClose} />
      <ScrollView style={styles.scroll}>
        <AppTextView accessibilityRole="header" style={[styles.title, { color: titleColor }, titleStyle]}>
          {titleText}
        </AppTextView>
        <View style={styles.body}>{body}</View>
      </ScrollView>
      <ButtonV2
        type="primary"
        title={ctaText}
        width="100%"
        height={44}
        style={styles.button}
        textStyle={styles.buttonText}
        onPress={ctaClick}
      />
    </View>
  </ModalWindow>
);

/**
 * The tab is 60 wide and 30 high with corners of 30, which makes a half circle. Its icon starts at
 * 6 and is 36 high, so it reaches 12 into the card; the zIndex keeps it in front, and the card's
 * top padding of 34 leaves room. The card may shrink and the scroll view doesn't grow, so long
 * text scrolls while the button stays visible.
 */
const styles = StyleSheet.create({
  tab: {
    zIndex: 1,
    alignItems: 'center',
    width: 60,
    height: 30,
    paddingTop: 6,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: Colors.white,
  },
  card: {
    flexShrink: 1,
    width: 290,
    maxWidth: '90%',
    paddingTop: 34,
    paddingBottom: 10,
    paddingHorizontal: 24,
    borderRadius: 14,
    backgroundColor: Colors.white,
  },
  cross: { position: 'absolute', zIndex: 1, top: 0, right: 0 },
  scroll: { flexGrow: 0 },
  title: { fontSize: 18, fontWeight: '600' },
  body: { marginTop: 10, marginBottom: 4 },
  button: { marginVertical: 12 },
  buttonText: { fontSize: 12 },
});
