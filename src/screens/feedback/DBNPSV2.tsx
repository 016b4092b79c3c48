/*
 * Shows a feedback tab and, once tapped, a bottom sheet with a short survey. All state lives in
 * one DatabaseFeedback object: the components read it as observers and call its methods, and keep
 * no copy of the answers. The survey starts only when the page has been seen and been idle. From
 * then on the object decides what is drawn: nothing, the tab, or the sheet with either a scale or
 * a closing message. Choosing on the scale adds the reasons below it, and their button leads to
 * the next question or submits.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Id } from '@/api/endpoint';
import { DatabaseFeedback, OTHER } from '@/stores/feedback/DatabaseFeedback';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { Colors } from '@/ui/theme/Colors';
import { useHasBeenIdle } from '@/ui/useHasBeenIdle';
import { useHasBeenSeen } from '@/ui/useHasBeenSeen';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { CheckboxGroup } from '@/ui/widgets/CheckboxGroup';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Touchable } from '@/ui/widgets/Touchable';
import { FeedbackInput } from './FeedbackInput';
import { SheetTop } from './SheetTop';

interface DBNPSV2Props {
  /** Name of the page, for the events. */
  source: string;
  /**
   * Optional, and handed to the survey object together with the source.
   */
  jpId?: Id;
}

/** The survey about the candidate database. A tab at the right edge of the page opens it. */
const DBNPSV2 = observer(function DBNPSV2({ source, jpId }: DBNPSV2Props) {
  // The initializer runs once per mount, so the answers survive each redraw. A later change of
  // source or jpId doesn't reach the object; a new survey needs a new mount, for example through
  // another key.
  const [feedback] = useState(() => new DatabaseFeedback(source, jpId));
  // Limits the sheet to 90% of the window: 720 of a height of 800. The hook redraws when the
  // window changes, so the limit follows a rotation.
  const { height } = useWindowDimensions();
  const isSeen = useHasBeenSeen();
  const hasBeenIdle = useHasBeenIdle();
  // Waits for both conditions. What start() returns goes straight to React as the effect's
  // cleanup, so it has to be a function or undefined, not a promise.
  useEffect(() => (isSeen && hasBeenIdle ? feedback.start() : undefined), [feedback, isSeen, hasBeenIdle]);
  // Placed after the hooks, which have to run on each render, also while there is nothing to show.
  if (!feedback.isShown) return null;
  // While closed, only the tab takes touches: "box-none" lets those beside it pass through to the
  // page. open is handed over as a bare function, so it has to work without its object, as do
  // setEntries and write further down.
  if (!feedback.isOpen) {
    return (
      <View pointerEvents="box-none" style={styles.edge}>
        <Touchable label="FEEDBACK" style={styles.tab} onPress={feedback.open}>
          <AppTextView numberOfLines={1} style={styles.label}>
            FEEDBACK
          </AppTextView>
        </Touchable>
      </View>
    );
  }
  // The type of the answer selects the content: "range" draws the scale and "closure" the final
  // message. The closing message has no title bar, and so no close button from here. Any other
  // type would show the title above an empty area.
  const { header, responseType } = feedback.answer;
  return (
    <BottomSheet style={[styles.sheet, { maxHeight: height * 0.9 }]}>
      {responseType !== 'closure' && <SheetTop title={header} onClose={() => void feedback.leave()} />}
      <PageScroll style={styles.scroll}>
        {responseType === 'range' && <Scale feedback={feedback} />}
        {responseType === 'closure' && <Closure feedback={feedback} />}
      </PageScroll>
    </BottomSheet>
  );
});

/**
 * Before a choice, every option is a tile that can be tapped. Afterwards only the chosen one
 * remains, as a plain view, so the score can't be changed from here, and the reasons appear below
 * it. An option without a text is labelled with its id for screen readers. This constant may stand
 * below its first use, because it is read only at rendering, when the module has been evaluated.
 */
const Scale = observer(function Scale({ feedback }: { feedback: DatabaseFeedback }) {
  const { question, options, chosen } = feedback.answer;
  return (
    <>
      {question && <AppTextView style={styles.question}>{question}</AppTextView>}
      {chosen ? (
        <View accessible accessibilityLabel={chosen.response_constant} style={[styles.tile, styles.chosen]}>
          <ServedPicture address={chosen.response_icon} size={24} />
        </View>
      ) : (
        <View style={styles.scale}>
          {options.map((option) => (
            <Touchable
              key={option.response_id}
              label={option.response_constant ?? String(option.response_id)}
              style={styles.tile}
              onPress={() => feedback.choose(option)}
            >
              <ServedPicture address={option.response_icon} size={24} />
            </Touchable>
          ))}
        </View>
      )}
      {chosen && <Reasons feedback={feedback} />}
    </>
  );
});

/**
 * Lets the user tick reasons and go on. While an answer is being saved, the checkboxes and the
 * text field are locked and the button shows a loader. hasNext decides both the title and the
 * action of that button, so "NEXT" calls next() and "Submit" calls submit().
 */
const Reasons = observer(function Reasons({ feedback }: { feedback: DatabaseFeedback }) {
  // The text field exists only while the entry with the key OTHER is ticked. Its text is held by
  // the feedback object, not by the field.
  const { entries, reasonQuestion } = feedback.answer;
  return (
    <View style={styles.reasons}>
      {reasonQuestion && <AppTextView style={styles.question}>{reasonQuestion}</AppTextView>}
      <CheckboxGroup options={entries} setOptions={feedback.setEntries} disabled={feedback.isSaving} />
      {entries.some(({ key, selected }) => key === OTHER && selected) && (
        <FeedbackInput
          placeholder="Please enter feedback here..."
          value={feedback.text}
          editable={!feedback.isSaving}
          style={styles.input}
          onChangeText={feedback.write}
        />
      )}
      <ButtonV2
        type="primary"
        title={feedback.hasNext ? 'NEXT' : 'Submit'}
        width={120}
        height={44}
        showLoader={feedback.isSaving}
        style={styles.submit}
        onPress={() => (feedback.hasNext ? feedback.next() : void feedback.submit())}
      />
    </View>
  );
});

/**
 * The polite live region asks Android's screen reader to announce the message without interrupting
 * what it is saying.
 */
const Closure = observer(function Closure({ feedback }: { feedback: DatabaseFeedback }) {
  const { closureIcon, closureText } = feedback.answer;
  return (
    <View accessibilityLiveRegion="polite" style={styles.closure}>
      <ServedPicture address={closureIcon} size={60} />
      <AppTextView style={styles.closureText}>{closureText}</AppTextView>
    </View>
  );
});

/**
 * The tiles are spread over the row. On a sheet 360 wide, the padding of 20 on both sides leaves
 * 320. Five tiles of 44 take 220 of that, so the four gaps get 25 each. flexGrow 0 on the scroll
 * area keeps a short survey from stretching the sheet to its maximum height.
 */
const styles = StyleSheet.create({
  // `overflow` ends the tab's touch area at the tab. Otherwise it would cover the menu button of a job post.
  edge: {
    position: 'absolute',
    zIndex: 4,
    top: 0,
    right: 0,
    bottom: 0,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  // The size of the label after its rotation, which the layout ignores.
  tab: { alignItems: 'center', justifyContent: 'center', width: 26, height: 96, backgroundColor: Colors.primary },
  label: {
    width: 96,
    maxWidth: 96,
    flexShrink: 0,
    fontSize: 13,
    textAlign: 'center',
    color: Colors.white,
    transform: [{ rotate: '-90deg' }],
  },
  sheet: { paddingHorizontal: 20 },
  question: { marginVertical: 8, fontSize: 16, lineHeight: 22, color: Colors.greyText },
  scale: { flexDirection: 'row', justifyContent: 'space-between', marginVertical: 8 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderWidth: 1,
    borderColor: Colors.borderLightGrey,
    borderRadius: 8,
  },
  chosen: { marginVertical: 8, borderColor: Colors.primaryNew, backgroundColor: Colors.lightBrandBlue },
  reasons: {
    marginTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.borderGrey,
  },
  scroll: { flexGrow: 0 },
  input: { borderStyle: 'dashed', borderColor: Colors.greyNew },
  submit: { alignSelf: 'flex-end', marginTop: 12 },
  closure: { alignItems: 'center', gap: 12, padding: 20 },
  closureText: { fontSize: 18, textAlign: 'center', color: Colors.greyText },
});

export default DBNPSV2;
