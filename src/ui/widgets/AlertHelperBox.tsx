/*
 * Draws a modal dialog with an optional title, a scrollable body and one of three sets of buttons.
 * `AlertHelperBox` keeps the visibility for the window and hands the other props to `Dialog`,
 * which renders title and body and passes the same props on to `Buttons`. No state is held here: a
 * press calls the caller's callback, and the dialog stays until the caller sets `isVisible` to
 * false or stops rendering it.
 */
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { AppStrings } from '@/core/strings/AppStrings';
import { ScrollView } from '@/platform/ScrollView';
import { Feather } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { AppTextView } from './AppTextView';
import { CloseButton } from './CloseButton';
import { LauncherBadge } from './LauncherBadge';
import { ModalWindow } from './ModalWindow';
import { Touchable } from './Touchable';

interface AlertHelperBoxProps extends DialogProps {
  isVisible?: boolean;
}

interface DialogProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** The message, or a function that renders something in its place. */
  message?: string | (() => ReactNode);
  /**
   * Rendered below the message, in the same scrolling area. Pass a component with a stable
   * identity: a function created anew at each render is a new type to React, which would mount it
   * again and lose its state. A `message` function is different, as it is simply called during the
   * render of `Dialog`.
   */
  BodyJsx?: ComponentType;
  /**
   * Shows the close button, and reduces the space above the title from 35 to 5, because the button
   * already takes up room there.
   */
  isCrossVisible?: boolean;
  /**
   * Called when the employer closes the dialog: by the cross, the negative or the transparent button, or the back key.
   */
  onCrossClick?: () => void;
  /**
   * Called by the positive button, by a filled single button and by "Deactivate".
   */
  onPositiveButtonClicked?: () => void;
  negativeButtonText?: string;
  positiveButtonText?: string;
  /**
   * Replaces the negative and the positive button with one. Has no effect together with
   * `showAssistance`.
   */
  showSingleButton?: boolean;
  singleButtonText?: string;
  /** A transparent single button calls `onCrossClick`, a filled one `onPositiveButtonClicked`. */
  isSingleButtonTransparent?: boolean;
  /** Replaces the usual buttons with "Deactivate" and a button to call the support desk. */
  showAssistance?: boolean;
  onAssistanceClick?: () => void;
  /**
   * Adds a chat button to the layouts with one or two buttons, and makes the dialog log an event
   * when it opens.
   */
  showChat?: boolean;
  onChatclick?: () => void;
}

/** A dialog in the middle of the screen. It doesn't close itself: the caller has to hide it. */
export function AlertHelperBox({ isVisible = true, ...dialog }: AlertHelperBoxProps) {
  return (
    <ModalWindow visible={isVisible} animationType="fade" onClose={dialog.onCrossClick}>
      <Dialog {...dialog} />
    </ModalWindow>
  );
}

/** Some services send HTML tags for bold text and line breaks. */
const plain = (text: string) => text.replace(/<br\s*\/?>/gi, '\n').replace(/<\/?b>/gi, '');

/** The content of the window. It is mounted each time that the window opens, so its effects run then. */
function Dialog(props: DialogProps) {
  const { title, titleStyle, message, BodyJsx, isCrossVisible, onCrossClick, showChat = false } = props;
  // Runs after the first render of an opened dialog, and again only if `showChat` changes.
  // Re-rendering an open dialog with a new title therefore doesn't log a second event.
  useEffect(() => {
    if (showChat) AppAnalytics.logEvent(AnalyticsEvents.CONTEST_POPUP_SHOWN);
  }, [showChat]);
  return (
    <View style={[column, styles.area]}>
      <View style={styles.box}>
        {isCrossVisible && <CloseButton style={styles.cross} onPress={onCrossClick} />}
        <LauncherBadge />
        {title && (
          <AppTextView
            accessibilityRole="header"
            style={[styles.title, isCrossVisible && styles.belowCross, titleStyle]}
          >
            {title}
          </AppTextView>
        )}
        <ScrollView style={styles.content}>
          {typeof message === 'function'
            ? message()
            : message && <AppTextView style={styles.message}>{plain(message)}</AppTextView>}
          {BodyJsx && <BodyJsx />}
        </ScrollView>
        <Buttons {...props} />
      </View>
    </View>
  );
}

interface ActionProps {
  text: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * The caller's styles come after the basic ones and so win: `single`, for example, raises the
 * height from 30 to 35.
 */
const Action = ({ text, onPress, style, textStyle }: ActionProps) => (
  <Touchable style={[styles.action, style]} onPress={onPress}>
    <AppTextView style={[styles.actionText, textStyle]}>{text}</AppTextView>
  </Touchable>
);

/**
 * Picks the layout by priority: assistance first, then the single button, otherwise the pair. With
 * both `showAssistance` and `showSingleButton` set, the single button is ignored.
 */
function Buttons({
  onCrossClick,
  onPositiveButtonClicked,
  negativeButtonText = AppStrings.no,
  positiveButtonText = AppStrings.yes,
  showSingleButton = false,
  singleButtonText = '',
  isSingleButtonTransparent = true,
  showAssistance = false,
  onAssistanceClick,
  showChat = false,
  onChatclick,
}: DialogProps) {
  // Returns before the chat button is considered, so this layout never has one.
  if (showAssistance) {
    return (
      <View style={styles.assistance}>
        <Touchable style={styles.call} onPress={onAssistanceClick}>
          <View style={styles.phone}>
            <Feather name="phone-call" size={12} color="green" />
          </View>
          <AppTextView>Click to call for assistance on Hiring</AppTextView>
        </Touchable>
        <Action
          text="Deactivate"
          style={styles.deactivate}
          textStyle={styles.deactivateText}
          onPress={onPositiveButtonClicked}
        />
      </View>
    );
  }
  // Text and handler are the same in both layouts below, and each adds its own look: filled beside
  // a single button, plain colored text after the pair.
  const chat = { text: AppStrings.chat_wth_us, onPress: onChatclick };
  if (showSingleButton) {
    return (
      <View style={styles.actions}>
        {isSingleButtonTransparent ? (
          <Action text={singleButtonText} style={styles.single} textStyle={styles.singleText} onPress={onCrossClick} />
        ) : (
          <Action
            text={singleButtonText}
            style={[styles.single, styles.filled]}
            textStyle={[styles.singleText, styles.white]}
            onPress={onPositiveButtonClicked}
          />
        )}
        {showChat && <Action {...chat} style={[styles.filled, styles.last]} textStyle={styles.white} />}
      </View>
    );
  }
  return (
    <View style={styles.actions}>
      <Action text={negativeButtonText} textStyle={styles.negative} onPress={onCrossClick} />
      <Action
        text={positiveButtonText}
        style={[styles.filled, styles.last]}
        textStyle={styles.white}
        onPress={onPositiveButtonClicked}
      />
      {showChat && <Action {...chat} style={styles.chat} textStyle={styles.chatText} />}
    </View>
  );
}

/**
 * `box` may shrink when its content is higher than `area` allows, while `content` doesn't grow, so
 * a short message keeps the dialog low. Where styles are combined in an array, later ones win,
 * which is how `belowCross` replaces the top margin of `title`.
 */
const styles = StyleSheet.create({
  area: { maxHeight: '100%', paddingHorizontal: 20, paddingVertical: 50 },
  box: {
    flexShrink: 1,
    paddingBottom: 10,
    borderWidth: 1,
    borderColor: Colors.text,
    borderRadius: 5,
    backgroundColor: Colors.white,
  },
  cross: { alignSelf: 'flex-end' },
  title: { flexShrink: 0, marginTop: 35, marginHorizontal: 20, fontSize: 16, fontWeight: '400' },
  belowCross: { marginTop: 5 },
  content: { flexGrow: 0 },
  message: { marginTop: 10, marginHorizontal: 20, fontSize: 13, fontWeight: '100' },

  assistance: { padding: 10 },
  call: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 10,
    borderWidth: 1,
    borderColor: 'green',
  },
  phone: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    marginRight: 5,
    borderWidth: 1,
    borderColor: 'green',
    borderRadius: 10,
  },
  deactivate: { marginTop: 10, padding: 10, backgroundColor: Colors.primary },
  deactivateText: { fontSize: 16, color: Colors.white },

  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', marginTop: 20 },
  action: { alignItems: 'center', justifyContent: 'center', height: 30, paddingHorizontal: 16 },
  actionText: { fontSize: 12, textAlign: 'center' },
  filled: { borderRadius: 4, backgroundColor: Colors.primary },
  white: { color: Colors.white },
  last: { marginRight: 20 },
  negative: { color: Colors.text_light_grey },
  single: { height: 35, marginRight: 10, paddingHorizontal: 20 },
  singleText: { fontSize: 17 },
  chat: { paddingHorizontal: 20 },
  chatText: { color: Colors.primary },
});
