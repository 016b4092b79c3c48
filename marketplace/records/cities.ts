export interface Position {
  lat: number;
  lon: number;
}

const at = (lat: number, lon: number): Position => ({ lat, lon });

/** The localities of each city, with their coordinates. */
const localities: Record<string, Record<string, Position>> = {
  Mumbai: {
    'Andheri East': at(19.115, 72.872),
    'Andheri West': at(19.136, 72.829),
    Bandra: at(19.06, 72.836),
    Borivali: at(19.23, 72.857),
    Dadar: at(19.018, 72.843),
    Goregaon: at(19.166, 72.852),
    Kurla: at(19.072, 72.879),
    Powai: at(19.118, 72.905),
  },
  Delhi: {
    'Connaught Place': at(28.632, 77.217),
    Dwarka: at(28.592, 77.046),
    'Karol Bagh': at(28.652, 77.19),
    'Lajpat Nagar': at(28.568, 77.243),
    Okhla: at(28.549, 77.269),
    Rohini: at(28.738, 77.082),
  },
  Bengaluru: {
    'BTM Layout': at(12.917, 77.61),
    'Electronic City': at(12.845, 77.66),
    Indiranagar: at(12.978, 77.641),
    Jayanagar: at(12.925, 77.594),
    Koramangala: at(12.935, 77.624),
    Whitefield: at(12.97, 77.75),
  },
  Hyderabad: {
    Ameerpet: at(17.437, 78.448),
    'Banjara Hills': at(17.417, 78.439),
    Gachibowli: at(17.44, 78.349),
    Kukatpally: at(17.485, 78.411),
    Madhapur: at(17.448, 78.391),
  },
  Chennai: {
    Adyar: at(13.006, 80.257),
    'Anna Nagar': at(13.085, 80.21),
    Guindy: at(13.007, 80.22),
    'T Nagar': at(13.042, 80.234),
    Velachery: at(12.979, 80.221),
  },
  Pune: {
    Hadapsar: at(18.508, 73.926),
    Hinjewadi: at(18.591, 73.739),
    Kothrud: at(18.507, 73.808),
    Shivajinagar: at(18.531, 73.845),
    'Viman Nagar': at(18.568, 73.914),
  },
  Kolkata: {
    Howrah: at(22.59, 88.31),
    'New Town': at(22.581, 88.461),
    'Park Street': at(22.554, 88.352),
    'Salt Lake': at(22.587, 88.417),
  },
  Ahmedabad: {
    Maninagar: at(22.997, 72.603),
    Navrangpura: at(23.036, 72.561),
    Satellite: at(23.03, 72.518),
    Vastrapur: at(23.037, 72.53),
  },
  Jaipur: {
    'Malviya Nagar': at(26.853, 75.805),
    Mansarovar: at(26.857, 75.76),
    'Vaishali Nagar': at(26.911, 75.739),
  },
  Lucknow: { Aliganj: at(26.895, 80.941), 'Gomti Nagar': at(26.85, 81), Hazratganj: at(26.85, 80.945) },
  Coimbatore: { Gandhipuram: at(11.017, 76.967), Peelamedu: at(11.028, 77.008), 'RS Puram': at(11.008, 76.95) },
  Nagpur: { Dharampeth: at(21.139, 79.062), Sitabuldi: at(21.144, 79.083) },
};

/** Localities that belong to a named part of their city region. */
const subCities: Record<string, string> = { Okhla: 'south delhi', Rohini: 'north delhi', Howrah: 'howrah' };

export const cityNames = Object.keys(localities);

export const cityMapping = Object.fromEntries(
  cityNames.map((name, index) => [String(index), { index, display_name: name, constant_name: name.toLowerCase() }]),
);

const cityNamed = (city: string) => cityNames.find((name) => name.toLowerCase() === city.toLowerCase());

/** Display name of a city: "Mumbai" for "mumbai", as job posts store it. An unknown city is returned unchanged. */
export const displayNameOf = (city: string): string => cityNamed(city) ?? city;

const positionsIn = (city: string) => localities[cityNamed(city) ?? ''] ?? {};

export const localitiesOf = (city: string): string[] => Object.keys(positionsIn(city));

/** Coordinates of a locality. An unknown one gets those of the first locality of its city. */
export const positionOf = (city: string, locality: string): Position | undefined =>
  positionsIn(city)[locality] ?? Object.values(positionsIn(city))[0];

const KM_PER_DEGREE = 111.2;

/** Distance (km). It ignores the curvature of the earth, which makes no difference within a city. */
export const distanceBetween = (from: Position, to: Position): number =>
  KM_PER_DEGREE * Math.hypot(from.lat - to.lat, (from.lon - to.lon) * Math.cos((from.lat * Math.PI) / 180));

export const subCityOf = (locality: string): string | null => subCities[locality] ?? null;
