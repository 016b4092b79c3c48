/*
 * Shows a list of places with a search field in a picker window, and a progress indicator in place
 * of the list while the places load. Nothing is filtered here: the caller holds the search text,
 * gets each edit through the callback and has to pass back the matching places. For an empty list,
 * a search text selects the "no data found" message; otherwise the caller's error type decides.
 */
import { StyleSheet, View } from 'react-native';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';
import { Progress } from '@/ui/widgets/Progress';
import { PickerList } from './PickerList';
import { PickerWindow } from './PickerWindow';

interface PlacePickerProps<Place> {
  title: string;
  places: readonly Place[];
  nameOf: (place: Place) => string;
  isLoading: boolean;
  /** The error type for `ErrorNoData` if the places failed to load. */
  error?: number | null;
  searchText: string;
  /**
   * Gets the text without its first "(" and first ")": "Salem (West)" arrives as "Salem West".
   */
  onSearch: (text: string) => void;
  onSelected: (place: Place) => void;
  onRequestClose: () => void;
}

/** Layout of the pickers for city and locality. */
export function PlacePicker<Place>(props: PlacePickerProps<Place>) {
  const { title, places, nameOf, isLoading, error, searchText, onSearch, onSelected, onRequestClose } = props;
  return (
    <PickerWindow
      title={title}
      searchText={searchText}
      onSearch={(text) => onSearch(text.replace('(', '').replace(')', ''))}
      onClose={onRequestClose}
    >
      {isLoading ? (
        <View style={styles.waiting}>
          <Progress />
        </View>
      ) : (
        <PickerList
          entries={places}
          nameOf={nameOf}
          onPick={onSelected}
          ifEmpty={<ErrorNoData marginTop={15} type={searchText ? ErrorNoData.NO_DATA_FOUND : error} />}
        />
      )}
    </PickerWindow>
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1, overflow: 'hidden' } });
