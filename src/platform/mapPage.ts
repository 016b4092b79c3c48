import { Settings } from '@/settings';
import type { Position } from './interfaces';

/** The map library as text, to be put into the map's own page (see scripts/leafletText.ts). */
const leaflet: { script: string; style: string } = require('./made/leaflet.json');

/** A message of the map's page, in JSON. */
export interface MapMessage {
  /** When the page became ready to receive what it shows (ms since 1970). Changes if a phone has to load it again. */
  readyAt?: number;
  /** A finger now drags the pin, and no longer scrolls what lies around the map. */
  isPinLoose?: boolean;
  /** Where the pin was dropped. */
  dropped?: Position;
}

/** The pin, with arrows in four directions as a hint that it can be moved. */
const pin =
  '<svg viewBox="0 0 24 24" width="44" height="44"><path fill="#073F9F" stroke="white" d="M12 1a7.6 7.6 0 0 0-7.6 7.6' +
  'C4.4 14.2 12 23 12 23s7.6-8.8 7.6-14.4A7.6 7.6 0 0 0 12 1z"/><path fill="none" stroke="white" stroke-width="1.1" ' +
  'stroke-linecap="round" stroke-linejoin="round" d="M7.2 8.6h9.6M12 3.8v9.6M10.6 5.2L12 3.8l1.4 1.4M10.6 12L12 13.4' +
  'l1.4-1.4M8.6 7.2L7.2 8.6l1.4 1.4M15.4 7.2l1.4 1.4-1.4 1.4"/></svg>';

const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/**
 * A map with one pin. A mouse can drag the pin at once, a finger only after a tap on it. The page receives messages
 * `{ area, marker }` in JSON, which say what to show, and posts each `MapMessage`.
 */
export const mapPage = (): string => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <style>${leaflet.style}</style>
    <style>
      html, body, #map { height: 100%; margin: 0 }
      .pin svg { transform-origin: 50% 95%; transition: transform 0.15s }
      .loose svg { transform: scale(1.5); filter: drop-shadow(0 3px 3px rgba(0, 0, 0, 0.5)) }
    </style>
  </head>
  <body>
    <div id="map"></div>
    <script>${leaflet.script}</script>
    <script>
      // In a browser, postMessage also takes the allowed origin of the receiving page. "*" means any.
      const tell = (message) => {
        const text = JSON.stringify(message);
        if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
        else window.parent.postMessage(text, '*');
      };

      // A wheel and one finger scroll the page around the map. A pin that is dragged to the edge takes the map along.
      const isTouched = L.Browser.mobile;
      const map = L.map('map', { scrollWheelZoom: false, dragging: !isTouched });
      map.attributionControl.setPrefix(false);
      L.tileLayer(${JSON.stringify(Settings.MAP_TILES)}, {
        maxZoom: 19,
        attribution: ${JSON.stringify(escaped(Settings.MAP_ATTRIBUTION))},
      }).addTo(map);

      const icon = L.divIcon({ className: 'pin', html: ${JSON.stringify(pin)}, iconSize: [44, 44], iconAnchor: [22, 42] });
      const title = 'Drag me to the right place';
      const marker = L.marker([0, 0], { icon, draggable: !isTouched, autoPan: true, title });
      const loosenPin = (isPinLoose) => {
        if (!isTouched || marker.dragging.enabled() === isPinLoose) return;
        marker.dragging[isPinLoose ? 'enable' : 'disable']();
        marker.getElement().classList.toggle('loose', isPinLoose);
        tell({ isPinLoose });
      };
      marker.on('click', () => loosenPin(true));
      map.on('click', () => loosenPin(false));

      let centre;
      marker.on('dragend', () => {
        const { lat, lng } = marker.getLatLng();
        // The app sends this centre back. Storing it first keeps the answer from resetting the person's zoom.
        centre = lat + ' ' + lng;
        map.panTo([lat, lng]);
        loosenPin(false);
        tell({ dropped: { latitude: lat, longitude: lng } });
      });

      window.addEventListener('message', ({ data }) => {
        const { area, marker: place } = JSON.parse(data);
        const { latitude, longitude, latitudeDelta, longitudeDelta } = area;
        if (centre !== latitude + ' ' + longitude) {
          centre = latitude + ' ' + longitude;
          map.fitBounds([
            [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
            [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
          ]);
        }
        marker.setLatLng([place.latitude, place.longitude]).addTo(map);
      });
      tell({ readyAt: Date.now(), isPinLoose: false });
    </script>
  </body>
</html>`;
