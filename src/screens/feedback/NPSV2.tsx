/*
 * Shows one step of a marketplace questionnaire at a time. NPSV2 creates a Questionnaire that
 * holds all the state, asks it for the question that belongs to the action, and draws nothing
 * until it reports itself visible. Content then picks the form by the response type of the current
 * answer. Taps go back to the Questionnaire through the handlers it provides, and its changes make
 * the two observer components render the next step.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { Questionnaire } from '@/stores/feedback/Questionnaire';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { MultiSelectUI } from './MultiSelectUI';
import { RenderClosure } from './RenderClosure';
import { RenderRange } from './RenderRange';
import { RenderSingleSelect } from './RenderSingleSelect';
import { SheetTop } from './SheetTop';

interface NPSV2Props {
  /** The event that the marketplace wants to ask about. */
  action: string;
  /** Hides the sheet while another dialog is open. The answers are kept. */
  waits?: boolean;
  onClose: () => void;
}

/** Feedback sheet with questions from the marketplace. Taps beside it don't close it. */
const NPSV2 = observer(function NPSV2({ action, waits = false, onClose }: NPSV2Props) {
  // The initializer runs once per mount, so the same Questionnaire survives every render. It keeps
  // the onClose of the first render; a different callback passed later does not reach it.
  const [sheet] = useState(() => new Questionnaire(onClose));
  const { height } = useWindowDimensions();
  useOnMount(() => void sheet.getQuestion(action));
  // This return stands after the hooks, which React needs in the same order on each render. The
  // Questionnaire lives in this component and not in the sheet below, so its state outlasts the
  // time in which nothing is drawn.
  if (!sheet.isVisible || waits) return null;
  return (
    <BottomSheet
      mountingEvent={FeatureAnalyticsEvents.nps.nps_sheet_mounted}
      mountingEventAttributes={{ action }}
      style={[styles.sheet, { maxHeight: height * 0.9 }]}
    >
      {sheet.answer.responseType !== 'closure' && <SheetTop title={sheet.header} onClose={sheet.leave} />}
      <PageScroll style={styles.scroll}>
        <Content sheet={sheet} />
      </PageScroll>
    </BottomSheet>
  );
});

const Content = observer(function Content({ sheet }: { sheet: Questionnaire }) {
  const { answer, closure } = sheet;
  // Props shared by the range form and the follow-up form. The handlers are passed on without
  // their object, here and below, so Questionnaire has to keep them bound to itself.
  const form = {
    openFeedback: answer.openFeedback,
    setOpenFeedback: sheet.write,
    isBusy: sheet.isSaving,
    supportTicketQuestion: sheet.ticketQuestion,
    supportTicketOptions: sheet.ticketOptions,
    setSupportTicketOptions: sheet.setTicketOptions,
  };
  switch (answer.responseType) {
    // The chosen option is handed to the scale only when it has reasons to ask for. With three
    // reasons the scale shrinks to the chosen icon; with none it stays whole.
    case 'range':
      return (
        <>
          <Question text={answer.question} />
          <RenderRange
            options={answer.options}
            chosenOption={answer.reasons.length ? answer.chosen : undefined}
            onPressHandler={sheet.choose}
          />
          <MultiSelectUI
            {...form}
            question={answer.chosen?.response_reason_question}
            options={answer.reasons}
            setOptions={sheet.setReasons}
            onPress={sheet.submitReasons}
          />
        </>
      );
    // The chosen option counts as saved only while isSaving is true, so the loader ends with the
    // saving even if the choice remains set.
    case 'single_select':
      return (
        <>
          <Question text={answer.question} />
          <RenderSingleSelect
            options={answer.options}
            savedOption={sheet.isSaving ? answer.chosen : undefined}
            onPressHandler={sheet.choose}
          />
        </>
      );
    case 'subsequent-question': {
      // A page number without a page gives an empty list instead of an error. The heading comes
      // from the first choice of the page, and the page number as key mounts a fresh form for each
      // page, so local state of page 0 is not carried into page 1.
      const choices = answer.pages[answer.page] ?? [];
      return (
        <MultiSelectUI
          key={answer.page}
          {...form}
          formType="secondary"
          question={choices[0]?.responseReasonQuestion}
          options={choices}
          setOptions={sheet.setFollowUps}
          onPress={sheet.submitFollowUps}
        />
      );
    }
    case 'closure':
      return (
        <RenderClosure
          closureContent={closure.description}
          employerType={closure.employer_type}
          closureLinks={closure.link?.[0]}
          iconUrl={closure.closure_icon}
        />
      );
    // Any other response type leaves the body empty, while NPSV2 still draws the top with its
    // close button.
    default:
      return null;
  }
});

const Question = ({ text }: { text?: string }) => text && <AppTextView style={styles.question}>{text}</AppTextView>;

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 20 },
  scroll: { flexGrow: 0 },
  question: { fontSize: 16, lineHeight: 22, color: Colors.greyText },
});

export default NPSV2;
