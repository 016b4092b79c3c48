import { observeFields } from '@/core/stores/observeFields';
import type { MapArea } from '@/platform/MapView';
import { currentPosition, type Position } from '@/platform/position';
import type { ProfileVisit } from './ProfileVisit';

/** What the map shows while nothing better is known. */
const FALLBACK = { latitude: 37.78825, longitude: -122.4324 };

export const areaAround = ({ latitude, longitude }: Position): MapArea => ({
  latitude: latitude || FALLBACK.latitude,
  longitude: longitude || FALLBACK.longitude,
  latitudeDelta: 0.0222,
  longitudeDelta: 0.0221,
});

/** Where candidates come for an interview. */
export class InterviewPlace {
  location_address = '';
  /** A place is known: loaded, picked or dragged to. Before that, none is saved. */
  fetchGeo = false;
  markerLat = 0;
  markerLng = 0;
  /** What the map shows. */
  region = areaAround(FALLBACK);

  readonly #visit: ProfileVisit;

  constructor(visit: ProfileVisit) {
    this.#visit = visit;
    observeFields(this);
  }

  setRegion({ latitude, longitude }: Position, moveMarker = false): void {
    this.region = { ...this.region, latitude, longitude };
    if (moveMarker) this.setMarkerLatLng(latitude, longitude);
  }

  setMarkerLatLng(latitude = this.markerLat, longitude = this.markerLng): void {
    this.markerLat = latitude || FALLBACK.latitude;
    this.markerLng = longitude || FALLBACK.longitude;
  }

  /** Moves the map to where the employer is, as long as no place is known. That may be anywhere: it isn't saved. */
  async findEmployer(): Promise<void> {
    if (this.fetchGeo) return;
    const isOn = this.#visit.watch();
    const position = await currentPosition({
      title: 'Location Permission',
      message: 'This app needs access to your location',
    });
    if (position && isOn() && !this.fetchGeo) this.setRegion(position, true);
  }
}
