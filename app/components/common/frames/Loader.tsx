import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useState,
} from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { palette } from '../../../core/theme';
import { holdBackButton } from '../../../platform/backButton';

/** Most answers are there before this, and an overlay that flashes looks like a fault. */
const SEEN_AFTER_MS = 300;

/** Keeps the overlay of the surrounding screen up until the function returned is called. */
type Hold = () => () => void;

const Screen = createContext<Hold | undefined>(undefined);

/**
 * The busy overlay: takes every touch and the back button while `loading`, and dims the screen when that
 * lasts. It covers the whole screen wherever it stands in it.
 */
export function Loader({ loading }: { loading: unknown }) {
  const hold = useContext(Screen);
  if (!loading) return null;
  return hold ? <Held hold={hold} /> : <Overlay />;
}

interface BusyScreenProps {
  loading?: unknown;
  /** Hears when the overlay comes and goes. */
  onChange?(isBusy: boolean): void;
  children: ReactNode;
}

/** A screen, or a layer over one. It draws the overlays of all its parts as one, over everything in it. */
export function BusyScreen({ loading, onChange, children }: BusyScreenProps) {
  const [holds, setHolds] = useState(0);
  const hold = useCallback(() => {
    setHolds((count) => count + 1);
    return () => setHolds((count) => count - 1);
  }, []);
  const isBusy = !!loading || holds > 0;
  useEffect(() => onChange?.(isBusy), [isBusy]);
  return (
    <>
      <Screen value={hold}>{children}</Screen>
      {isBusy && <Overlay />}
    </>
  );
}

function Held({ hold }: { hold: Hold }) {
  useLayoutEffect(hold, []);
  return null;
}

function Overlay() {
  const [isSeen, setSeen] = useState(false);
  useEffect(holdBackButton, []);
  useEffect(() => {
    const timer = setTimeout(() => setSeen(true), SEEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View accessible role="progressbar" aria-label="Loading" style={[styles.cover, isSeen && styles.seen]}>
      {isSeen && (
        <View aria-hidden style={styles.card}>
          <ActivityIndicator size="large" color={palette.PRIMARY} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    ...Platform.select({ web: { position: 'fixed' as 'absolute' } }),
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 100,
  },
  seen: { backgroundColor: 'rgba(16, 24, 32, 0.25)' },
  card: { backgroundColor: palette.white, borderRadius: 16, padding: 24 },
});
