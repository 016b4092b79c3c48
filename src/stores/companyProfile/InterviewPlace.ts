import { observeFields } from '@/core/stores/observeFields';
import { deepEqual } from '@/core/utility/values';
import type { Position } from '@/platform/interfaces';
import type { MapArea } from '@/platform/MapView';
import { currentPosition } from '@/platform/position';
import type { ProfilePage } from './ProfilePage';

/** The place that the map shows as long as no other is known. */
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
  /** Whether a place is known: loaded, picked, dragged to, or the phone's position. Until then none is saved. */
  fetchGeo = false;
  markerLat = 0;
  markerLng = 0;
  /** The part of the map that is shown. */
  region = areaAround(FALLBACK);

  readonly #page: ProfilePage;
  /** The last accepted place. The map returns to it when the service refuses another one. */
  #holding = this.shownPlace;

  constructor(page: ProfilePage) {
    this.#page = page;
    observeFields(this);
  }

  get shownPlace() {
    const { location_address, fetchGeo, markerLat, markerLng, region } = this;
    return { location_address, fetchGeo, markerLat, markerLng, region };
  }

  /** Whether the shown place is the last accepted one. */
  get isPlaceHeld(): boolean {
    return deepEqual(this.#holding, this.shownPlace);
  }

  holdPlace(place = this.shownPlace): void {
    this.#holding = place;
  }

  /** Returns to the last accepted place after `place` was refused, unless another one has been chosen meanwhile. */
  giveUpPlace(place: InterviewPlace['shownPlace']): void {
    if (deepEqual(place, this.shownPlace)) Object.assign(this, this.#holding);
  }

  setRegion({ latitude, longitude }: Position, moveMarker = false): void {
    this.region = { ...this.region, latitude, longitude };
    if (moveMarker) this.setMarkerLatLng(latitude, longitude);
  }

  setMarkerLatLng(latitude = this.markerLat, longitude = this.markerLng): void {
    this.markerLat = latitude || FALLBACK.latitude;
    this.markerLng = longitude || FALLBACK.longitude;
  }

  /** Moves the map to the phone's position, if no place is known yet. The next save includes it. */
  async findEmployer(): Promise<void> {
    if (this.fetchGeo) return;
    const isOn = this.#page.watch();
    const position = await currentPosition({
      title: 'Location Permission',
      message: 'This app needs access to your location',
    });
    if (!position || !isOn() || this.fetchGeo) return;
    this.setRegion(position, true);
    this.fetchGeo = true;
    this.holdPlace();
  }
}
