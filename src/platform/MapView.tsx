import { useCallback, useEffect, useRef, useState } from 'react';
import type { Position, WebPageHandle } from './interfaces';
import { type MapMessage, mapPage } from './mapPage';
import { WebPage } from './WebPage';

export interface MapArea extends Position {
  /** How far it reaches, in degrees. */
  latitudeDelta: number;
  longitudeDelta: number;
}

interface MapViewProps {
  area: MapArea;
  marker: Position;
  /** What a screen reader calls it. */
  title: string;
  /** The person has dragged the marker there. */
  onMarkerDrop: (place: Position) => void;
}

/** A map as large as its container. It moves when the area changes. */
export function MapView({ area, marker, title, onMarkerDrop }: MapViewProps) {
  const page = useRef<WebPageHandle>(null);
  const [html] = useState(mapPage);
  const [{ isReady, isPinLoose }, setState] = useState<MapMessage>({});
  const shown = JSON.stringify({ area, marker });
  useEffect(() => {
    if (isReady) page.current?.post(shown);
  }, [isReady, shown]);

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
