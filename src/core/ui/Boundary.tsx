import {Component, type ReactNode} from 'react';

import {crashReports} from '@/platform/crashReports';
import {FailedPiece} from './FailedPiece';

type BoundaryProps = {
  /** Tells in the crash report what could not be drawn. */
  name: string;
  /** The item that is shown, if it can change: another one gets a new chance. */
  item?: unknown;
  /** What stands there instead, if not a line that says so. */
  fallback?: (tryAgain: () => void) => ReactNode;
  children: ReactNode;
};

type BoundaryState = {hasFailed: boolean};

/** A list can hold the same fault a thousand times. */
const reported = new Set<string>();

/** An error while its content is drawn costs that content alone. */
export class Boundary extends Component<BoundaryProps, BoundaryState> {
  static getDerivedStateFromError = (): BoundaryState => ({hasFailed: true});

  state: BoundaryState = {hasFailed: false};

  private readonly tryAgain = () => this.setState({hasFailed: false});

  componentDidCatch(error: unknown) {
    const title = `${this.props.name} could not be drawn`;
    const report = `${title}: ${String(error)}`;
    if (reported.has(report)) return;
    reported.add(report);
    crashReports.record(title, String(error));
  }

  componentDidUpdate({item}: BoundaryProps, {hasFailed}: BoundaryState) {
    if (hasFailed && this.state.hasFailed && item !== this.props.item) this.tryAgain();
  }

  render() {
    const {children, fallback} = this.props;
    if (!this.state.hasFailed) return children;
    return fallback ? fallback(this.tryAgain) : <FailedPiece />;
  }
}
