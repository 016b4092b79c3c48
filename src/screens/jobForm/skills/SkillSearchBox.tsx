/*
 * Edits the skills of a job in three ways: chosen skills are chips with a star and a remove icon,
 * the text field offers hits to pick, and a line of further chips holds suggestions. A
 * `SkillSearch` object holds the search text, the hits, the suggestions and whether the help is
 * open. Taps go to its methods together with the job and the chosen skills, and the caller is then
 * told through its callback. As the component is an observer, changes to these values redraw it.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import type { SkillDTO } from '@/stores/jobForm/jobPost';
import { MAX_LENGTH, SkillSearch } from '@/stores/jobForm/SkillSearch';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { FormStyles } from '@/ui/theme/FormStyles';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ErrorText } from '@/ui/widgets/ErrorText';
import { Question } from '@/ui/widgets/Question';
import { Touchable } from '@/ui/widgets/Touchable';
import { SuggestionBox } from '../fields/SuggestionBox';
import { useDroppedLetters } from '../fields/useDroppedLetters';
import { ChipGroupWithIcon } from './ChipGroupWithIcon';
import { SkillHelp } from './SkillHelp';

/**
 * Delay (ms) before the hits are hidden after a blur. A tap on a hit also blurs the field, shortly before it picks the
 * hit.
 */
const BLUR_DELAY = 200;

interface SkillSearchBoxProps {
  labelText: string;
  /** The job post's own list, which is changed in place. */
  selectedSkills: SkillDTO[];
  /**
   * Together with the sector, this decides when suggestions are requested again.
   */
  jobTitle: string;
  sector: string;
  errorText?: string;
  isMandatory?: boolean;
  /** Called after each change of a skill or its star. */
  reportSkillSelectionChanged: (skills: SkillDTO[]) => void;
}

/** Field for the skills of a job. They are suggested, searched for or typed, and a star marks a must-have. */
export const SkillSearchBox = observer(function SkillSearchBox({
  labelText,
  selectedSkills,
  jobTitle,
  sector,
  errorText = '',
  isMandatory = false,
  reportSkillSelectionChanged,
}: SkillSearchBoxProps) {
  // The initializer runs once per mounted box, so the text and hits survive each render, and two
  // boxes don't share them.
  const [search] = useState(() => new SkillSearch());
  // `note` is shown as the error of the text field. It comes from comparing what was typed with
  // what the search kept.
  const { note, compare } = useDroppedLetters(search.searchText);
  // Rebuilt at each render, so the handlers below pass on the current title and sector.
  const job = { jobTitle, sector, selectedSkills };
  // Runs at first and when the title, the sector or the list object changes. Adding a skill
  // changes the same list in place, so it doesn't start another request. The effect lists the
  // three values instead of `job`, which is a new object at each render and would start a request
  // each time.
  useEffect(() => {
    void search.suggestForJob({ jobTitle, sector, selectedSkills });
  }, [search, jobTitle, sector, selectedSkills]);

  /** Wraps an action on a skill, so that the caller is told of the change. */
  const changing = (change: (skill: SkillDTO) => void) => (skill: SkillDTO) => {
    // The change has to come first, since the callback gets the same list and may read it at once.
    change(skill);
    reportSkillSelectionChanged(selectedSkills);
  };
  // Unlike `changing`, this reports nothing if the search returns false for the skill. It serves
  // both the name and the plus icon of a suggested chip, so a tap on either adds the skill.
  const add = (skill: SkillDTO) => {
    if (search.addToSelectedSkill(skill, job)) reportSkillSelectionChanged(selectedSkills);
  };

  return (
    <Question title={labelText}>
      {search.isHelpShown && <SkillHelp onClose={() => (search.isHelpShown = false)} />}
      <View style={styles.heading}>
        <AppTextView style={[FormStyles.jobTitle, styles.label]}>
          {labelText}
          {isMandatory && <AppTextView style={styles.star}>*</AppTextView>}
        </AppTextView>
        <Touchable
          label={`${AppStrings.help}: ${labelText}`}
          style={styles.help}
          onPress={() => (search.isHelpShown = true)}
        >
          <MaterialCommunityIcons name="help-circle-outline" size={20} color={Colors.text} />
        </Touchable>
      </View>
      <View style={styles.box}>
        <ChipGroupWithIcon
          data={selectedSkills}
          startIcon={{ selectedIcon: 'star', unSelectedIcon: 'star-outline' }}
          endIcon={{ selectedIcon: 'close' }}
          startLabel={AppStrings.must_have}
          endLabel={AppStrings.remove}
          onFrontIconClick={changing((skill) => search.toggleIsMustHave(skill, job))}
          onEndIconClick={changing((skill) => search.removeItemFromSelected(skill, job))}
        />
        <AppTextInput
          placeholder="Type to search for skills"
          returnKeyType="done"
          maxLenght={MAX_LENGTH}
          inputHeight={44}
          value={search.searchText}
          errorText={note}
          onChangeText={(text) => {
            // The search takes the text first and may keep less of it. `searchText` on the next
            // line is then already the kept text; in the other order, the new input would be
            // compared with the previous text.
            search.type(text);
            compare(text, search.searchText);
          }}
          onFocus={() => search.reopenList()}
          onBlur={() => setTimeout(() => search.closeList(), BLUR_DELAY)}
        />
      </View>
      {search.isListShown && (
        <SuggestionBox
          entries={search.hits}
          nameOf={({ label }) => label}
          prefixOf={({ is_custom }) => (is_custom ? 'Add + ' : '')}
          onPick={changing((skill) => search.pick(skill, job))}
        />
      )}
      {errorText !== '' && <ErrorText errorText={errorText} />}
      <View style={styles.suggestions}>
        {search.isSuggesting ? (
          <View accessibilityLabel={AppStrings.loading} style={styles.placeholder} />
        ) : (
          search.suggestedSkills.length > 0 && (
            <ChipGroupWithIcon
              isOneLine
              title="Suggested Skills"
              data={search.suggestedSkills}
              endIcon={{ unSelectedIcon: 'plus' }}
              endLabel={AppStrings.add}
              onClick={add}
              onEndIconClick={add}
            />
          )
        )}
      </View>
    </Question>
  );
});

/**
 * The help button measures 44 by 44 around an icon of 20, which makes it easier to hit.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', marginTop: 15 },
  label: { marginTop: 0 },
  star: { color: Colors.red },
  help: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  box: { padding: 8, borderWidth: 0.5, borderColor: Colors.text, borderRadius: 5 },
  // Reserves the height of a title and a line of chips: the questions below don't move when suggestions have loaded.
  suggestions: { minHeight: 110 },
  placeholder: { height: 80, marginTop: 20, borderRadius: 8, backgroundColor: Colors.view_light_grey },
});
