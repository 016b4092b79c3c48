import { useCallback, useEffect, useRef, useState } from 'react';
import type { Position, WebPageHandle } from './interfaces';
import { type MapMessage, mapPage } from './mapPage';
import { WebPage } from './WebPage';

export interface MapArea extends Position {
  /** Height and width of the area, in degrees. */
  latitudeDelta: number;
  longitudeDelta: number;
}

interface MapViewProps {
  area: MapArea;
  marker: Position;
  /** Label for screen readers. */
  title: string;
  /** Called with the place to which the person has dragged the marker. */
  onMarkerDrop: (place: Position) => void;
}

/** A map as large as its container. It shows another part when `area` changes. */
export function MapView({ area, marker, title, onMarkerDrop }: MapViewProps) {
  const page = useRef<WebPageHandle>(null);
  const [html] = useState(mapPage);
  const [{ readyAt, isPinLoose }, setState] = useState<MapMessage>({});
  const shown = JSON.stringify({ area, marker });
  useEffect(() => {
    if (readyAt) page.current?.post(shown);
  }, [readyAt, shown]);

  const listen = useCallback(
    (message: string) => {
      const { dropped, ...changes }: MapMessage = JSON.parse(message);
      setState((state) => ({ ...state, ...changes }));
      if (dropped) onMarkerDrop(dropped);
    },
    [onMarkerDrop],
  );
  return <WebPage ref={page} html={html} title={title} holdsFinger={isPinLoose} onMessage={listen} />;
}
