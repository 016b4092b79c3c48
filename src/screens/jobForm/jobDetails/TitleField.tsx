import { observer } from 'mobx-react-lite';
import { type GestureResponderEvent, Pressable, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { FieldPlace } from '../fields/FormPage';
import { PickedField } from '../fields/PickedField';
import { SuggestionBox, SuggestionsLoading } from '../fields/SuggestionBox';
import type { TitleInput } from './TitleInput';

/** In a browser a tap on the input reaches what lies around it, too. */
const isOnInput = ({ target }: Partial<GestureResponderEvent> = {}) =>
  (target as { tagName?: string } | undefined)?.tagName === 'INPUT';

/** What the employer hires, with known titles to pick from. */
export const TitleField = observer(function TitleField({ title }: { title: TitleInput }) {
  const form = useStore(FormController);
  const texts = { title: AppStrings.i_want_to_hire_a, placeholder: AppStrings.telecaller };
  const errorText = form.formInputError.jobTitleError;
  if (form.isEdit) {
    return <PickedField {...texts} value={form.formInputJson.job_title} error="jobTitleError" errorText={errorText} />;
  }
  const isLoading = form.role_category_collection && form.jobTitlesLoading;
  return (
    <FieldPlace errors={['jobTitleError']}>
      <Pressable accessible={false} tabIndex={-1} onPress={(event) => !isOnInput(event) && title.tapBeside()}>
        <AppTextInput
          {...texts}
          borderStyle="BORDER"
          inputHeight={44}
          returnKeyType="done"
          value={title.jobTitle}
          valid={title.isLongEnough}
          errorText={errorText}
          onChangeText={(text) => title.type(text)}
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
    </FieldPlace>
  );
});
