/*
 * Adapts the job filter options to the general filter sheet, which gets only titles and selection
 * marks. The sheet reports a pick by position, which is turned back into the full option from
 * `data`; a position without an option is ignored.
 */
import { AppStrings } from '@/core/strings/AppStrings';
import type { JobFilterOption } from '@/stores/dashboard/JobPostListItem';
import { FilterSheet } from '@/ui/widgets/FilterSheet';

interface JobFilterNewProps {
  data: JobFilterOption[];
  onApplyClick: (option: JobFilterOption) => void;
  onResetClick: () => void;
  onRequestClose: () => void;
}

/** Sheet to filter the job posts on the home. */
export const JobFilterNew = ({ data, onApplyClick, onResetClick, onRequestClose }: JobFilterNewProps) => (
  <FilterSheet
    title={AppStrings.filter}
    data={data.map(({ header, isSelected }) => ({ title: header, isSelected }))}
    onPick={(position) => data[position] && onApplyClick(data[position])}
    onReset={onResetClick}
    onClose={onRequestClose}
  />
);
