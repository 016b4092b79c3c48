/*
 * Draws employer reviews as cards in a carousel below a heading. The reviews come from
 * `useDailyContent`, and the column width sets the size of a card. Until there are reviews, the
 * heading stands alone.
 */
import { StyleSheet, View } from 'react-native';
import { type Review, reviews } from '@/api/staticContent';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { useColumnWidth } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Carousel } from '@/ui/widgets/Carousel';
import { useDailyContent } from './useDailyContent';

export function Reviews() {
  // The carousel needs its width as a number. The 40 taken off below is the section's margin of 20
  // on both sides, so a column of 360 leaves 320; change the two together.
  const width = useColumnWidth();
  const content = useDailyContent('zentrovia-reviews', reviews, FeatureAnalyticsEvents.pricing.employer_reviews_shown);
  // The carousel is mounted only once the reviews exist, so it never has to deal with a missing
  // list.
  return (
    <View style={styles.section}>
      <AppTextView accessibilityRole="header" style={styles.heading}>
        Employer Reviews
      </AppTextView>
      {content?.reviews && (
        <Carousel
          data={content.reviews}
          length={content.reviews.length}
          contentWidth={width - 40}
          renderItemView={(review) => <ReviewCard {...review} />}
        />
      )}
    </View>
  );
}

/**
 * Compared with the rating one by one: a rating of 4 colours stars 1 to 4 and leaves the fifth
 * pale.
 */
const STARS = [1, 2, 3, 4, 5];

/**
 * A part star is not drawn: with 4.5 the fifth star stays pale, though the spoken label gives the
 * rating as sent. `accessible` joins the five icons into one element, so a screen reader says "4
 * of 5 stars" instead of stopping at each icon.
 */
const ReviewCard = ({ rating, title, review, profilePic, company, name }: Review) => (
  <View style={styles.card}>
    <View accessible accessibilityLabel={`${rating} of 5 stars`} style={styles.stars}>
      {STARS.map((star) => (
        <MaterialCommunityIcons
          key={star}
          name="star"
          size={20}
          color={star <= rating ? Colors.reviewStarPrimary : Colors.reviewStarSecondary}
        />
      ))}
    </View>
    <AppTextView style={styles.title}>"{title}"</AppTextView>
    <AppTextView style={styles.review}>{review}</AppTextView>
    <View style={styles.reviewer}>
      <ServedPicture address={profilePic} size={50} />
      <View style={styles.names}>
        <AppTextView style={styles.company}>{company}</AppTextView>
        <AppTextView style={styles.name}>{name}</AppTextView>
      </View>
    </View>
  </View>
);

/**
 * `flexShrink` on the names lets a long company or reviewer name wrap beside the picture instead
 * of running out of the card.
 */
const styles = StyleSheet.create({
  section: { marginTop: 24, marginHorizontal: 20 },
  heading: { marginBottom: 12, fontSize: 20, fontWeight: 'bold', color: Colors.greyNew },
  card: { flex: 1, gap: 10, padding: 16, borderRadius: 10, backgroundColor: Colors.white },
  stars: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  title: { fontSize: 18, textAlign: 'center', color: Colors.greyNew },
  review: { fontSize: 12, textAlign: 'justify' },
  reviewer: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  names: { flexShrink: 1 },
  company: { fontSize: 12, fontWeight: '600', color: Colors.greyNew },
  name: { fontSize: 10 },
});
