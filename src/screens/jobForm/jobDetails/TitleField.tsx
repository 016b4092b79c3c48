/*
 * Connects a `TitleInput` to the widgets that show it. Typing goes to `title.type()`, which
 * updates the text and the suggestions drawn below it; a pick, a blur or a tap beside the input
 * calls the methods that store the title. While a job is edited, the stored title is shown without
 * a way to change it.
 */
import { observer } from 'mobx-react-lite';
import { type GestureResponderEvent, Pressable, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { FormInput } from '../fields/FormInput';
import { PickedField } from '../fields/PickedField';
import { SuggestionBox, SuggestionsLoading } from '../fields/SuggestionBox';
import { useDroppedLetters } from '../fields/useDroppedLetters';
import { MAX_LENGTH, type TitleInput } from './TitleInput';

/** In a browser, a tap on the input also triggers `onPress` of the `Pressable` around it. */
const isOnInput = ({ target }: Partial<GestureResponderEvent> = {}) =>
  (target as { tagName?: string } | undefined)?.tagName === 'INPUT';

/** The job title, with suggestions while it is typed. */
export const TitleField = observer(function TitleField({ title }: { title: TitleInput }) {
  const form = useStore(FormController);
  const texts = { title: AppStrings.i_want_to_hire_a, placeholder: AppStrings.telecaller };
  // Called before the branch for editing, since hooks must run in the same order on each render.
  const { note, compare } = useDroppedLetters(title.jobTitle);
  if (form.isEdit) {
    const { formInputJson: record, formInputError: errors } = form;
    return <PickedField {...texts} value={record.job_title} error="jobTitleError" errorText={errors.jobTitleError} />;
  }
  // Only a form that asks for department and role waits for its titles; otherwise the suggestions
  // are filtered from a table at once.
  const isLoading = form.role_category_collection && form.jobTitlesLoading;
  return (
    <>
      <Pressable accessible={false} tabIndex={-1} onPress={(event) => !isOnInput(event) && title.tapBeside()}>
        <FormInput
          {...texts}
          error="jobTitleError"
          note={note}
          returnKeyType="done"
          maxLenght={MAX_LENGTH}
          value={title.jobTitle}
          valid={title.isLongEnough}
          onChangeText={(text) => {
            // Has to come first: it puts the cleaned text into `title.jobTitle`, so that `compare`
            // gets both what was typed and what was kept, such as "s@les (f#" and "sles (f".
            title.type(text);
            compare(text, title.jobTitle);
          }}
          onBlur={() => title.leave()}
        />
      </Pressable>
      {title.showAutocomplete && (
        <View>
          {isLoading ? (
            <SuggestionsLoading />
          ) : (
            title.suggestions.length > 0 && (
              <SuggestionBox
                entries={title.suggestions}
                nameOf={({ name }) => name}
                prefixOf={({ isCustomTitle }) => (isCustomTitle ? '+ Add ' : '')}
                onPick={(picked) => title.pick(picked)}
              />
            )
          )}
        </View>
      )}
    </>
  );
});
