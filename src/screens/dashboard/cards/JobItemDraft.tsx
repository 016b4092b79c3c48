/*
 * Draws the card of a draft, with texts chosen by `cardType`, a main button that calls `ctaClick`,
 * and a menu with "Remove". Opening the menu first measures the menu button in the window, because
 * DraftMenu is placed by window coordinates. Removing takes one of two ways: an unfinished draft
 * is deleted at once, while a draft without a plan only sets `choosePlanFriction` in the store and
 * stays in the list.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DeleteDraft } from '@/stores/jobForm/DeleteDraft';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import type { JobItemDraftProps } from '../types';
import { cardBox } from './cardBox';
import { DraftMenu } from './DraftMenu';
import { MenuButton } from './MenuButton';
import { shorten } from './shorten';

const DRAFT_CARD_TEXTS = {
  continueJobPost: {
    status: 'Incomplete',
    bottom: 'Finish posting your requirements to start hiring.',
    button: 'Continue Job Post',
  },
  chooseAPlan: {
    status: 'Payment Pending',
    bottom: 'Please choose a plan to start hiring.',
    button: 'Choose a Plan',
  },
};

/** Width (px) that the word "Incomplete" and the menu button need. */
const STATUS_WIDTH = 100;

/** Card of a draft: a job post that isn't finished or has no plan. */
export const JobItemDraft = observer(function JobItemDraft({ item, homeStore, cardType, ctaClick }: JobItemDraftProps) {
  const { id, job_title = '', company_name = '', location = '', city = '' } = item;
  // The commas depend on the location and the city, the spaces don't: without a location the
  // result is "Rainbow Interiors , Mumbai". The card shows up to 36 characters of it.
  const place = `${company_name}${location && ','} ${location}${city && ','} ${city}`;
  const texts = DRAFT_CARD_TEXTS[cardType];
  const { fontScale } = useWindowDimensions();
  const about = { id: `draft-${id}`, text: job_title };

  // Points to a View around the menu button. That View needs `collapsable={false}`, since Android
  // may otherwise drop it from the native tree, and then there is nothing to measure.
  const button = useRef<View>(null);
  const [anchor, setAnchor] = useState({ x: 0, y: 0 });
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Measured at each opening, because scrolling moves the card.
  const openMenu = () =>
    button.current?.measureInWindow((x, y) => {
      // The position is set together with the opening, so the menu is never drawn at an old place.
      // For a button at (300, 40), DraftMenu puts its top at 60 and its right edge at 310.
      setAnchor({ x, y });
      setIsMenuOpen(true);
    });

  const remove = () => {
    // Nothing is deleted on this path. The request in the store carries the title for the question
    // and the id for a later removal.
    if (cardType === 'chooseAPlan') {
      homeStore.choosePlanFriction = { jobTitle: job_title, draftId: id };
      return;
    }
    // Not awaited: the card disappears without waiting for the service. The check for an empty
    // list has to come after the removal, or the last draft would still count.
    void DeleteDraft(id);
    homeStore.removeJobCard(id, 'edit_draft');
    homeStore.showErrorOnEmpty();
  };

  return (
    <View style={[cardBox, styles.entry]}>
      <View style={styles.band}>
        <View style={styles.job}>
          <AppTextView id={about.id} accessibilityRole="header" style={styles.title}>
            {shorten(job_title, 26)}
          </AppTextView>
          <AppTextView style={styles.place}>{shorten(place, 36)}</AppTextView>
        </View>
        <View style={[styles.state, { minWidth: STATUS_WIDTH * fontScale }]}>
          <AppTextView style={styles.status}>{texts.status}</AppTextView>
          <View ref={button} collapsable={false}>
            <MenuButton about={about} onPress={openMenu} />
          </View>
        </View>
      </View>
      <View style={styles.rest}>
        <AppTextView style={styles.bottom}>{texts.bottom}</AppTextView>
        <ButtonV2 type="primary" title={texts.button} width="100%" height={38} onPress={() => ctaClick(item)} />
      </View>
      {isMenuOpen && <DraftMenu anchor={anchor} onClose={() => setIsMenuOpen(false)} onRemove={remove} />}
    </View>
  );
});

const styles = StyleSheet.create({
  entry: { marginTop: 10, marginHorizontal: 10 },
  band: { flexDirection: 'row', paddingVertical: 8, paddingLeft: 12, backgroundColor: '#FFF6F6' },
  job: { flex: 11, gap: 2 },
  title: { fontSize: 14, fontWeight: '700', color: Colors.primaryNew },
  place: { fontSize: 12, color: Colors.greyLightNew },
  state: { flex: 5, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4, paddingRight: 6 },
  status: { fontSize: 12, textAlign: 'right', color: '#E9534F' },
  rest: { gap: 10, padding: 12 },
  bottom: { fontSize: 12 },
});
