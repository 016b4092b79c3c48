/*
 * Draws the editor of one filter in a form chosen from the option's metadata: two number fields,
 * checkboxes or radio buttons. Changed choices become a new option that goes back through
 * setOption, so the caller holds the draft. The number fields bypass that draft and write to the
 * store on each edit.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Switch, TextInput, View } from 'react-native';
import type { DatabaseFilterOption } from '@/api/endpoints/candidateDatabase';
import { choicesOf, chooseOne, withChoices } from '@/stores/candidateDatabase/filterOptions';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CheckboxGroup } from '@/ui/widgets/CheckboxGroup';
import type { ChoiceOption } from '@/ui/widgets/choiceRecords';
import { RadioButtonGroupV2 } from '@/ui/widgets/RadioButtonGroupV2';
import { useDatabase } from '../DatabaseContext';

interface FilterEditorProps {
  name: string;
  /** A copy, because the checkboxes and radio buttons change its records. */
  option: DatabaseFilterOption;
  setOption: (option: DatabaseFilterOption) => void;
}

/** The options or text fields of one filter. */
export function FilterEditor(props: FilterEditorProps) {
  const { option, setOption } = props;
  // An option without a datasource or metadata gives three undefined flags, and so falls through
  // to plain radio buttons without a switch.
  const { multiselect, isTextInput, showToggle } = option.datasource?.metaData ?? {};
  if (isTextInput && !multiselect) return <FromTo name={props.name} />;
  // The choices are locked only if the filter has a switch that is not on. With showToggle true
  // and toggleEnabled undefined, disabled is true; without showToggle they stay open to change.
  const choices = {
    options: choicesOf(option),
    setOptions: (changed: ChoiceOption[]) => setOption(withChoices(option, changed)),
    disabled: showToggle && !option.toggleEnabled,
    style: styles.choice,
  };
  if (multiselect) {
    return (
      <>
        <CheckboxGroup {...choices} />
        <FilterSwitch {...props} question="Should enable" />
      </>
    );
  }
  return (
    <>
      <FilterSwitch {...props} question="Should hide unlocked profiles?" />
      {props.name === 'exclude_unlocked_duration' && <HiddenProfiles />}
      <RadioButtonGroupV2 {...choices} />
    </>
  );
}

/** In a browser, the switch takes the colour of its thumb from this property when it is on. */
const thumbInBrowser = { activeThumbColor: Colors.primaryNew } as object;

/** Switches a filter on or off. Switching it off removes its value. */
function FilterSwitch({ option, setOption, question }: FilterEditorProps & { question: string }) {
  if (!option.datasource?.metaData?.showToggle) return null;
  // A switch that was never touched has no toggleEnabled and counts as off.
  const isOn = option.toggleEnabled ?? false;
  // toggleEnabled comes after the spread so that it overrides the old value. From undefined, isOn
  // is false, so the option keeps its choices and toggleEnabled becomes true; the next tap clears
  // the choice and sets it to false.
  const toggle = () => setOption({ ...(isOn ? chooseOne(option, undefined) : option), toggleEnabled: !isOn });
  return (
    <View style={styles.switch}>
      <AppTextView style={styles.text}>{question}</AppTextView>
      <Switch
        accessibilityLabel={question}
        value={isOn}
        trackColor={{ true: Colors.primaryDisabled, false: Colors.md_grey }}
        thumbColor={isOn ? Colors.primaryNew : Colors.white}
        {...thumbInBrowser}
        onValueChange={toggle}
      />
    </View>
  );
}

/**
 * FilterEditor is not an observer, so the count is read in a component of its own that follows the
 * store. A count of 0 or undefined draws nothing.
 */
const HiddenProfiles = observer(function HiddenProfiles() {
  const { hiddenProfilesCount } = useDatabase();
  return hiddenProfilesCount ? (
    <AppTextView style={styles.text}>({hiddenProfilesCount} candidates excluded)</AppTextView>
  ) : null;
});

/** Text fields for a minimum and a maximum. Their values go straight to the store, so closing the sheet keeps them. */
const FromTo = observer(function FromTo({ name }: { name: string }) {
  const store = useDatabase();
  const [min, max, what] =
    name === 'age' ? (['minAge', 'maxAge', 'age'] as const) : (['minSalary', 'maxSalary', 'salary'] as const);
  // A plain function rather than a component. A component defined here would be a new type on each
  // render, so React would rebuild the field and the keyboard would lose its focus while typing.
  const draw = (field: typeof min | typeof max, placeholder: string) => (
    <TextInput
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      placeholderTextColor={Colors.textLight}
      keyboardType="number-pad"
      value={store[field] ?? ''}
      style={styles.input}
      onChangeText={(text) => {
        // The number pad does not stop pasted text, so everything but digits is removed: "12,500"
        // becomes "12500". A cleared field stores an empty string.
        store[field] = text.replace(/\D/g, '');
      }}
    />
  );
  return (
    <View style={styles.fromTo}>
      <AppTextView style={styles.text}>Enter minimum and maximum {name}</AppTextView>
      {draw(min, `Min ${what}`)}
      <AppTextView style={styles.text}>to</AppTextView>
      {draw(max, `Max ${what}`)}
    </View>
  );
});

const styles = StyleSheet.create({
  choice: { minHeight: 40, marginVertical: 0 },
  switch: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, minHeight: 44 },
  text: { fontSize: 14, color: Colors.greyText },
  fromTo: { gap: 10 },
  input: {
    height: 44,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Colors.borderLightGrey,
    borderRadius: 5,
    fontFamily: appFont,
    fontSize: 14,
    color: Colors.text_black,
  },
});
