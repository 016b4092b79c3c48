/*
 * Lays out one or two facts side by side, each as an icon and a text. The fromVC flag selects the
 * icon set, and both sets are drawn with the same size and colour.
 */
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { getSelectedLanguageKey } from '@/core/session/sessionFacts';
import { SvgIcon } from '@/ui/icons/SvgIconIndex';
import { VcIcon } from '@/ui/icons/VcIcon';
import { AppTextView } from './AppTextView';

interface Icons<Name> {
  image1Name?: Name;
  image2Name?: Name;
}

/**
 * A union told apart by fromVC: without it the image names are those of SvgIcon, with it those of
 * VcIcon. A name that just the other set has doesn't compile.
 */
type JobListImageTextViewProps = {
  text1?: string;
  text2?: string;
  /** Whether there is a second text. Otherwise the first one takes the whole row. */
  showSecondData?: boolean;
  paddingBottom?: number;
  paddingHorizontal?: number;
} & (
  | ({ fromVC?: false } & Icons<ComponentProps<typeof SvgIcon>['name']>)
  // Candidates have another set of icons than jobs.
  | ({ fromVC: true } & Icons<ComponentProps<typeof VcIcon>['name']>)
);

const look = { size: 12, color: '#A1A1A1' };

/** A row with two short texts, each with an icon before it. */
export function JobListImageTextView(props: JobListImageTextViewProps) {
  // The second half is on by default, so a caller with a single text has to pass false, or an
  // empty half keeps its share of the row. The paddingHorizontal applies to the first half alone.
  const { text1, text2, showSecondData = true, paddingBottom = 0, paddingHorizontal = 20 } = props;
  // The names are read through props, because the check of props.fromVC narrows the union to one
  // icon set. Without a name, the first branch yields no icon element, while the second still
  // renders SvgIcon.
  const [icon1, icon2] = props.fromVC
    ? [props.image1Name, props.image2Name].map((name) => name && <VcIcon name={name} {...look} />)
    : [props.image1Name, props.image2Name].map((name) => <SvgIcon name={name} {...look} />);
  const textStyle = [styles.text, { fontSize: getSelectedLanguageKey() === 'en' ? 10 : 12 }];

  return (
    <View style={[styles.row, { paddingBottom }]}>
      <View style={[styles.fact, { paddingHorizontal }]}>
        {icon1}
        <AppTextView style={textStyle}>{text1}</AppTextView>
      </View>
      {showSecondData && (
        <View style={[styles.fact, styles.second]}>
          {icon2}
          <AppTextView style={textStyle}>{text2}</AppTextView>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  fact: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  second: { paddingRight: 20 },
  text: { marginLeft: 5 },
});
