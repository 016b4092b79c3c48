/*
 * Offers the options as a row of buttons and hands the tapped option to its caller, which decides
 * what to save and passes it back as savedOption.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NpsResponseOption } from '@/api/endpoints/feedback';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';

interface RenderSingleSelectProps {
  options: NpsResponseOption[];
  onPressHandler: (option: NpsResponseOption) => void;
  /** The choice that is being saved. Its button shows a loader. */
  savedOption?: NpsResponseOption;
}

/**
 * Options are matched by response_id, not by object identity. Three buttons of 30% leave 10% of
 * the row, which the even spacing spreads around them.
 */
export const RenderSingleSelect = ({ options, onPressHandler, savedOption }: RenderSingleSelectProps) => (
  <View style={styles.row}>
    {options.map((option) => (
      <ButtonV2
        key={option.response_id}
        title={option.response_constant ?? ''}
        type={option.ctaType as ComponentProps<typeof ButtonV2>['type']}
        width="30%"
        showLoader={option.response_id === savedOption?.response_id}
        onPress={() => onPressHandler(option)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: 16 } });
