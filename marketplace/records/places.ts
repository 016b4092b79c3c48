/*
 * Builds the places that the map can search: a fixed list of buildings, followed by an entry for
 * each locality of each city. Both kinds go through `place`, which derives the id and completes
 * the address. The buildings are the same objects in both exported lists.
 */
import { cityNames, localitiesOf, positionOf } from './cities';

/**
 * The id comes from the name alone, so two places with the same name would share one. "Link Road
 * Plaza" becomes `place-link-road-plaza`.
 */
const place = (name: string, address: string, lat: number, lng: number) => ({
  place_id: `place-${name.toLowerCase().replace(/\W+/g, '-')}`,
  name,
  formatted_address: `${address}, India`,
  lat,
  lng,
});

/** Buildings whose names are written on the map. */
export const buildings = [
  place('Link Road Plaza', '12 Link Road, Andheri West, Mumbai, Maharashtra 400053', 19.1364, 72.8296),
  place('Saki Naka Business Centre', 'Saki Vihar Road, Andheri East, Mumbai, Maharashtra 400072', 19.1035, 72.8889),
  place('Linking Road Arcade', 'Linking Road, Bandra West, Mumbai, Maharashtra 400050', 19.0625, 72.8345),
  place('Lake Side Towers', 'Hiranandani Gardens, Powai, Mumbai, Maharashtra 400076', 19.1176, 72.906),
  place('Okhla Industrial Estate', 'Phase 3, Okhla, New Delhi, Delhi 110020', 28.5494, 77.2689),
  place('Connaught Chambers', 'Connaught Place, New Delhi, Delhi 110001', 28.6315, 77.2167),
  place('Koramangala Tech Park', '80 Feet Road, Koramangala, Bengaluru, Karnataka 560034', 12.9352, 77.6245),
  place('Anna Nagar Complex', '2nd Avenue, Anna Nagar, Chennai, Tamil Nadu 600040', 13.085, 80.2101),
  place('Hinjewadi Gate', 'Phase 1, Hinjewadi, Pune, Maharashtra 411057', 18.5913, 73.7389),
];

/** What the address search of the map can find: buildings, and the localities of all cities. */
export const places = [
  ...buildings,
  ...cityNames.flatMap((city) =>
    localitiesOf(city).map((locality) => {
      // Each listed locality needs a position. Without one, this destructuring would throw while
      // the module loads.
      const { lat, lon } = positionOf(city, locality)!;
      return place(locality, city, lat, lon);
    }),
  ),
];
