import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { Feather } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';

/** A list on white. While it goes on below, its end fades: the last row in view isn't taken for the last one. */
export function FadingScrollView(props: ScrollViewProps) {
  const [goesOn, setGoesOn] = useState(false);
  const [list] = useState({ offset: 0, shown: 0, whole: 0 });
  const measure = (change: Partial<typeof list>) => {
    const { offset, shown, whole } = Object.assign(list, change);
    setGoesOn(whole - shown - offset > 8);
  };
  return (
    <View style={styles.frame}>
      <ScrollView
        scrollEventThrottle={50}
        {...props}
        onLayout={({ nativeEvent }) => measure({ shown: nativeEvent.layout.height })}
        onContentSizeChange={(_, whole) => measure({ whole })}
        onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y })}
      />
      {goesOn && (
        <LinearGradient colors={['#FFFFFF00', Colors.white]} style={styles.end}>
          <Feather name="chevron-down" size={22} color={Colors.primaryNew} />
        </LinearGradient>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  end: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 56,
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'none',
  },
});
