import { FlatList as NativeFlatList, type FlatListProps } from 'react-native';

/** A tap in it counts, as in our `ScrollView`. */
export const FlatList = <Item,>(props: FlatListProps<Item>) => (
  <NativeFlatList keyboardShouldPersistTaps="handled" {...props} />
);
