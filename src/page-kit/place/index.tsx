import { createContext, type ReactNode, useContext } from 'react';

/** Who shows the pages. The stand-in phone runs in a browser, so the engine can't tell. */
export type Place = 'phone' | 'webView' | 'portal' | 'backOffice';

const PlaceContext = createContext<Place>('phone');

export const PlaceProvider = ({ place, children }: { place: Place; children: ReactNode }) => (
  <PlaceContext value={place}>{children}</PlaceContext>
);

/** Only the phone is mobile; the other three are pages of a browser. */
export const usePlace = () => useContext(PlaceContext);
