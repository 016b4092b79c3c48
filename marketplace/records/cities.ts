/** The cities with their localities. */
const localities: Record<string, string[]> = {
  Mumbai: ['Andheri East', 'Andheri West', 'Bandra', 'Borivali', 'Dadar', 'Goregaon', 'Kurla', 'Powai'],
  Delhi: ['Connaught Place', 'Dwarka', 'Karol Bagh', 'Lajpat Nagar', 'Okhla', 'Rohini'],
  Bengaluru: ['BTM Layout', 'Electronic City', 'Indiranagar', 'Jayanagar', 'Koramangala', 'Whitefield'],
  Hyderabad: ['Ameerpet', 'Banjara Hills', 'Gachibowli', 'Kukatpally', 'Madhapur'],
  Chennai: ['Adyar', 'Anna Nagar', 'Guindy', 'T Nagar', 'Velachery'],
  Pune: ['Hadapsar', 'Hinjewadi', 'Kothrud', 'Shivajinagar', 'Viman Nagar'],
  Kolkata: ['Howrah', 'New Town', 'Park Street', 'Salt Lake'],
  Ahmedabad: ['Maninagar', 'Navrangpura', 'Satellite', 'Vastrapur'],
  Jaipur: ['Malviya Nagar', 'Mansarovar', 'Vaishali Nagar'],
  Lucknow: ['Aliganj', 'Gomti Nagar', 'Hazratganj'],
  Coimbatore: ['Gandhipuram', 'Peelamedu', 'RS Puram'],
  Nagpur: ['Dharampeth', 'Sitabuldi'],
};

/** Parts of a city region that candidates search by their own name. */
const subCities: Record<string, string> = { Okhla: 'south delhi', Rohini: 'north delhi', Howrah: 'howrah' };

export const cityMapping = Object.fromEntries(
  Object.keys(localities).map((name, index) => [
    String(index),
    { index, display_name: name, constant_name: name.toLowerCase() },
  ]),
);

const cityNamed = (city: string) => Object.keys(localities).find((name) => name.toLowerCase() === city.toLowerCase());

/** A city as people write it, by the name that the job-post form keeps. */
export const displayNameOf = (city: string): string => cityNamed(city) ?? city;

export const localitiesOf = (city: string): string[] => localities[cityNamed(city) ?? ''] ?? [];

export const subCityOf = (locality: string): string | null => subCities[locality] ?? null;
