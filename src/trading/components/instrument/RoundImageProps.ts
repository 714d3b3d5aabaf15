/**
 * Props shared by the native and web versions of `RoundImage`.
 */
export interface RoundImageProps {
  uri: string;
  size: number;
  onError: () => void;
}
