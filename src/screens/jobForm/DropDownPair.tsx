/*
 * Draws two captioned drop-downs in equal columns with one error text below them. It is
 * controlled: the choices come in as props, and a new one goes out through the change callbacks.
 * The one thing it does by itself is to open the second list after a choice in the first, if
 * linkDropDowns is set.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { FormStyles } from '@/ui/theme/FormStyles';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { DropDown, type DropDownHandle, type DropDownOption } from '@/ui/widgets/DropDown';
import { ErrorText } from '@/ui/widgets/ErrorText';

interface DropDownPairProps<Option extends DropDownOption> {
  firstDropDownTitle: string;
  secondDropDownTitle: string;
  firstDropDownData: readonly Option[];
  secondDropDownData: readonly Option[];
  firstDropDownPlaceHolder: string;
  secondDropDownPlaceHolder: string;
  /** The labels of the current choices. */
  firstSelectedValue?: string | null;
  secondSelectedValue?: string | null;
  onFirstDropDownChange: (option: Option) => void;
  onSecondDropDownChange: (option: Option) => void;
  /**
   * One text for the pair. An empty or absent one draws nothing.
   */
  errorText?: string;
  /**
   * Puts a red star after both captions; it checks nothing.
   */
  isMandatory?: boolean;
  /** Opens the second list after a choice in the first one, unless the second has a choice already. */
  linkDropDowns?: boolean;
}

/** Two drop-downs side by side that belong together, such as the minimum and the maximum of a range. */
export function DropDownPair<Option extends DropDownOption>(props: DropDownPairProps<Option>) {
  const { errorText = '', isMandatory = false, linkDropDowns = false } = props;
  // Needed to open the second list from the first one's handler.
  const second = useRef<DropDownHandle>(null);

  const caption = (title: string) => (
    <AppTextView style={FormStyles.jobTitle}>
      {title}
      {isMandatory && <AppTextView style={styles.star}>*</AppTextView>}
    </AppTextView>
  );

  return (
    <View>
      <View style={styles.columns}>
        <View style={styles.column}>
          {caption(props.firstDropDownTitle)}
          <DropDown
            title={props.firstDropDownTitle}
            options={props.firstDropDownData}
            selected={props.firstSelectedValue}
            placeholder={props.firstDropDownPlaceHolder}
            onChange={(option) => {
              // The check with == covers null and undefined. With nothing chosen in the second
              // list, picking '5' in the first opens it; with '10' chosen there it stays closed,
              // so an existing choice is not disturbed.
              if (linkDropDowns && props.secondSelectedValue == null) second.current?.open();
              props.onFirstDropDownChange(option);
            }}
          />
        </View>
        <View style={styles.column}>
          {caption(props.secondDropDownTitle)}
          <DropDown
            ref={second}
            title={props.secondDropDownTitle}
            options={props.secondDropDownData}
            selected={props.secondSelectedValue}
            placeholder={props.secondDropDownPlaceHolder}
            onChange={props.onSecondDropDownChange}
          />
        </View>
      </View>
      {errorText !== '' && <ErrorText errorText={errorText} />}
    </View>
  );
}

/**
 * The columns are equally tall, so space-between keeps both drop-downs at the same bottom edge
 * even if one caption wraps to two lines.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 12 },
  column: { flex: 1, justifyContent: 'space-between', gap: 5 },
  star: { color: Colors.red },
});
