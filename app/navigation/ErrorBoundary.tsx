import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../components/common/basics/Button';
import { Text } from '../components/common/basics/Text';
import { FontSizes, palette, Specs, spacing } from '../core/theme';

interface Props {
  /** Leaves the screen, which ends with it. */
  onLeave(): void;
  children: ReactNode;
}

/** Keeps an error inside the screen it came from. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error) {
    console.error('A screen failed', error);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.screen}>
        <Text role="heading" aria-level={1} style={styles.title}>
          Something went wrong
        </Text>
        <Text style={styles.text}>This page could not be shown. Nothing was sent.</Text>
        <Button preset="action" text="Go to Dashboard" onPress={this.props.onLeave} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: {
    alignItems: 'center',
    backgroundColor: palette.background,
    flex: 1,
    gap: spacing[4],
    justifyContent: 'center',
    padding: spacing[5],
  },
  title: { ...Specs.fontBold, fontSize: FontSizes.twenty, textAlign: 'center' },
  text: { ...Specs.fontRegular, color: palette.TEXT, textAlign: 'center' },
});
